using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A list of statistics, a row for each.</summary>
public sealed class CharacterStatsView : Component
{
    Template _template = null!;

    /// <summary>For Chinese, which needs less room for a name and more for a letter.</summary>
    Template? _templateZh;

    Stat[] _stats = [];

    [NonSerialized]
    Template _mainTemplate = null!;

    protected override void OnCreate()
    {
        _mainTemplate = _templateZh != null && Localization.GetDetectLanguage() == "zh" ? _templateZh : _template;
        foreach (var stat in _stats)
        {
            var row = _mainTemplate.Instantiate(SceneObject);
            row.Name = stat.ToString();
            row.Get<CharacterStatModel>()!.Setup(stat);
            row.LocalScale = Vector3.One;
            row.SetActive(true);
        }
    }
}
