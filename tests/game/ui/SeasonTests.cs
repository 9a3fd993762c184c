/*
 * Checks on which days a PublicEventMenu made from a template is on, when its event runs from 20
 * December up to, but not including, 11 January.
 */
using Xunit;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class SeasonTests
{
    [Theory]
    [InlineData(0, "2026-12-19", false)]
    [InlineData(0, "2026-12-20", true)]
    [InlineData(0, "2027-01-10", true)]
    [InlineData(0, "2027-01-11", false)]
    [InlineData(2019, "2019-12-31", true)]
    [InlineData(2019, "2026-12-31", false)]
    public void One_comes_every_year_or_in_its_own_only(int year, string day, bool isOn)
    {
        using var test = new TestApp();
        // Year 0 at both ends means every year; otherwise the end falls in the January after, so
        // 2019 gives 2020.
        var next = year == 0 ? 0 : year + 1;
        var season = test.Template($$"""
            { "name": "Season", "PublicEventMenu": { "eventStart": { "year": {{year}}, "month": 12, "day": 20 }, "eventEnd": { "year": {{next}}, "month": 1, "day": 11 } } }
            """).Instantiate().Get<PublicEventMenu>()!;
        Assert.Equal(isOn, season.IsOn(DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture)));
    }
}
