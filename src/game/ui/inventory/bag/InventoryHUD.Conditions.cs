/*
 * Shows radiation, toxicity, hunger and health as texts and bars. InvalidateCharacterConditions
 * gathers the figures into one tuple and compares it with the one last shown, and only a
 * difference leads to new texts, bars and derived figures. Radiation, toxicity and hunger are told
 * for a living player only, while health is told for whoever is on show.
 */
using System.Globalization;

namespace Zelk;

// How the player fares. Others keep that to themselves.
public sealed partial class InventoryHUD
{
    public Label PlayerRadiation = null!;
    public Label PlayerToxic = null!;
    public Label PlayerHunger = null!;

    Bar? _weightBar;
    Bar? _healthBar;
    Bar? _radiationBar;
    Bar? _toxicBar;
    Bar? _hungerBar;
    Label? _health;

    /// <summary>What the texts tell now: they are asked for in every frame and seldom change.</summary>
    [NonSerialized]
    (bool Known, int Radiation, int Toxic, int Hunger, int Health, int MaxHealth) shown = (false, -1, -1, -1, -1, -1);

    /// <summary>Plain, yellow from the first threshold that the value reaches, red from the other.</summary>
    internal static string GetStatusColorValue(int value, int maxV, int warn, int crit)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"{value}/{maxV}");
        // The higher threshold is tested first, or it would never win: with warn 40 and crit 50, a
        // value of 60 is red, 45 yellow and 39 plain.
        return value >= crit ? Paint(text, Danger) : value >= warn ? Paint(text, Warning) : text;
    }

    void InvalidateCharacterConditions()
    {
        var member = CurrentCharacter.Character;
        var known = member.IsPlayer && !member.InDead && member.HP > 0;
        // Fractions are cut off here, so a rise from 12.1 to 12.9 counts as no change and rewrites
        // nothing.
        var now = (known, (int)(member.Radiation?.Value ?? 0), (int)(member.Toxic?.Value ?? 0), member.HungerAddiction?.Value ?? 0, Math.Max(member.HP, 0), member.Stats.HitPoints);
        // An empty radiation label forces a rewrite even when the figures are the same.
        if (shown == now && PlayerRadiation.Text.Length > 0)
            return;
        shown = now;
        var (_, radiation, toxic, hunger, health, maxHealth) = now;
        PlayerRadiation.Text = known ? GetStatusColorValue(radiation, (int)Radiation.MaxRadiation, (int)Radiation.ActiveThreshold, (int)Radiation.MaxRadiation / 2) : "----";
        PlayerToxic.Text = known ? GetStatusColorValue(toxic, (int)Toxic.MaxToxic, (int)Toxic.ActiveThreshold, (int)Toxic.MaxToxic / 2) : "----";
        PlayerHunger.Text = known
            ? GetStatusColorValue(hunger, HungerAddiction.CriticalThreshold, HungerAddiction.ActiveThreshold, HungerAddiction.CriticalThreshold)
            : "---";
        if (_health != null)
            _health.Text = $"{health}/{maxHealth}";
        Fill(_healthBar, health, maxHealth);
        Fill(_radiationBar, known ? radiation : 0, Radiation.MaxRadiation);
        Fill(_toxicBar, known ? toxic : 0, Toxic.MaxToxic);
        Fill(_hungerBar, known ? hunger : 0, HungerAddiction.CriticalThreshold);
        // The figures name the health too.
        ShowDerived(CurrentCharacter);
    }

    static void Fill(Bar? bar, float value, float most)
    {
        // The divisor is at least 1, so a maximum of zero can't divide by zero; 50 of 200 gives
        // 0.25.
        if (bar != null)
            bar.Value = value / MathF.Max(1, most);
    }
}
