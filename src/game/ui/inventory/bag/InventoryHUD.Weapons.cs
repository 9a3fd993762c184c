using System.Globalization;

namespace Zelk;

public sealed partial class InventoryHUD
{
    /// <summary>What both hands do, or what the first one does where each has a label of its own.</summary>
    public Label PlayerInfoW = null!;

    public Label? PanelInfoWL;
    public Label? PanelInfoWR;

    void ShowWeapons(Character member)
    {
        var (first, second) = (TellHand(member, 0), TellHand(member, 1));
        if (PanelInfoWL == null || PanelInfoWR == null)
        {
            PlayerInfoW.Text = first + second;
            return;
        }
        PlayerInfoW.Text = "";
        Fit(PanelInfoWL, first);
        Fit(PanelInfoWR, second);
    }

    /// <summary>A line that is too long for its half is written smaller, rather than into the other hand.</summary>
    static void Fit(Label label, string text)
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length && !label.Wrap; i++)
        {
            label.Text = lines[i];
            var (room, wide) = (label.Rect.Size.X, label.PreferredWidth);
            if (wide > room)
                lines[i] = string.Create(CultureInfo.InvariantCulture, $"<size={(int)(label.FontSize * room / wide)}>{lines[i]}</size>");
        }
        label.Text = string.Join('\n', lines);
    }

    static string TellHand(Character member, int hand)
    {
        if (member.GetWeapon(hand) is not { Prototype: var proto } weapon || proto == null)
            return "";
        var title = Fill("playerinfo.weapon_short", proto.Label);
        if (proto.IsUnarmed)
        {
            // Something that is no weapon can't strike, but fills the hand.
            if (GetMainItemCaption(member, hand) is { Length: > 0 } held)
                return $"<b>{held}</b>";
            title = $"{Localization.Localize(hand == 0 ? "inventorymenu.hand1" : "inventorymenu.hand2")} {proto.Label}\n";
        }
        var (min, max) = ItemTexts.GetDamage(proto, member);
        var loaded = weapon.Ammo.Prototype;
        return string.Concat(
            title,
            Fill("playerinfo.damage", min, max),
            Fill("playerinfo.range_short", ItemTexts.GetDistanceName(proto)),
            loaded == null ? "\n" : Fill("playerinfo.ammo", loaded.Label, weapon.Ammo.Count, proto.AmmoCapacity)) + "<size=8>\n</size>";
    }

    static string GetMainItemCaption(Character member, int hand) =>
        (member.MainItem.ElementAtOrDefault(hand)?.Prototype).Exists(out var proto) ? proto.Caption : "";
}
