/*
 * Checks which quality and frame rate the two setting components choose when nobody has chosen
 * yet. A component acts as soon as its template is instantiated, so the machine or the stored
 * choice has to be set before that. Machine, Screen and DrawingLimits are static, and Dispose puts
 * them back.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class SmallDeviceTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        (Machine.Memory, Machine.GraphicsProcessor) = (8192, "Desktop graphics");
        (Screen.Quality, DrawingLimits.Tier, DrawingLimits.DroppedMipLevels, DrawingLimits.FrameRate) = (3, 3, 0, 60);
        test.Dispose();
    }

    /// <summary>
    /// Memory alone doesn't decide: with 4096 the processor brings level 3, 2 or, without a name,
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(2048, "Mali-G52 MP2", 2, 2)]
    [InlineData(4096, "Adreno (TM) 650", 3, 2)]
    [InlineData(4096, "Mali-G52", 2, 2)]
    [InlineData(4096, "", 0, 1)]
    [InlineData(1800, "Apple A11 GPU", 2, 1)]
    [InlineData(2100, "Unheard of", 2, 2)]
    public void A_small_device_begins_with_what_it_can_draw(int memory, string processor, int level, int tier)
    {
        (Machine.Memory, Machine.GraphicsProcessor) = (memory, processor);
        test.Template("""{ "name": "Silent", "SettingQualityMobile": { "initKind": "Silent" } }""").Instantiate();
        Assert.Equal((level, level, tier), (Preferences.GetInt("GraphicsQuality3"), Screen.Quality, DrawingLimits.Tier));
    }

    [Fact]
    public void Pictures_a_second_begin_at_30_until_somebody_chooses()
    {
        const string Rate = """{ "name": "Rate", "SettingFrameRate": { "initKind": "Silent" } }""";
        test.Template(Rate).Instantiate();
        Assert.Equal((30, 1), (DrawingLimits.FrameRate, Preferences.GetInt("FPS_Prefs")));
        // A stored choice is kept, not replaced by the first value. The store holds an index, as
        // the last line lists them: 1 is 30, 2 is 60.
        Preferences.Set("FPS_Prefs", 2);
        test.Template(Rate).Instantiate();
        Assert.Equal((60, 2), (DrawingLimits.FrameRate, Preferences.GetInt("FPS_Prefs")));
        Assert.Equal([-1, 30, 60, 90, 120], Enumerable.Range(0, 5).Select(SettingFrameRate.GetFPS));
    }
}
