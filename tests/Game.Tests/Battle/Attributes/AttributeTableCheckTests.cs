/*
 * Feeds faulty tables to the two attribute checks and expects each fault to be reported once, with
 * its place. A fixture loaded with LoadCsv holds the fault, and FindProblems returns the lines to
 * search.
 */
namespace Game.Tests;

public sealed class AttributeTableCheckTests : ProgressTest
{
    private const string Ladder = "ID,AttributeParameters,level,SpendDate01\n";
    private const string Units = "ID,Type,Attack_num,AttackSpeed,Hit,Penetrate\n";

    [Theory]
    [InlineData("1&114&212", "starts at 0")]
    [InlineData("1&113&102", "only partners")]
    [InlineData("100&101&213", "born later")]
    [InlineData("20|21&106&226", "change 118")]
    public void ABonusThatNobodyWouldFeelIsRefused(string mark, string fault)
    {
        // Row 1 holds a sound mark, so the line found has to name row 2 and the column.
        TableDatas.LoadCsv("gifts", $"ID,Bonus\n1,1&101&212\n2,{mark}");

        Assert.Contains("row 2, column Bonus: ", Assert.Single(new AttributeMarkCheck().FindProblems(), line => line.Contains(fault)));
    }

    /// <summary>
    /// Each text has one fault, such as a level that jumps from 1 to 3 or the unknown attribute
    /// 999; Assert.Single fails if the check reports anything more.
    /// </summary>
    [Theory]
    [InlineData("sprite_new", Units + "1,1,10,1,0,1", "column Hit")]
    [InlineData("sprite_new", Units + "1,20,10,1,1,0", "column Penetrate")]
    [InlineData("attribute", Ladder + "1,1&101&101,1,0\n2,1&101&101,2,5", "column SpendDate01")]
    [InlineData("attribute", Ladder + "1,1&101&101,1,5\n2,1&101&101,3,5", "column level")]
    [InlineData("attribute", Ladder + "1,1&999&101,1,5", "column AttributeParameters")]
    public void ValuesThatSilentlyBreakTheGameAreRefused(string table, string text, string place)
    {
        TableDatas.LoadCsv(table, text);

        Assert.Contains(place, Assert.Single(new AttributeTableCheck().FindProblems()));
    }
}
