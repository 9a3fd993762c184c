/*
 * Ties a note's text to the Memo it creates, with a folder of its own for prototypes.
 */
namespace Zelk;

public class MemoProto : ItemProto
{
    public const string MemoFolder = "Entities/Memo/";

    /// <summary>What is written on it.</summary>
    public TextAssetRef note = new();

    protected override string Folder => MemoFolder;

    public override Entity? CreateEntity() => new Memo { Prototype = this };
}
