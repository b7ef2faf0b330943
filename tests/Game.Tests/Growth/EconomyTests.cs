using Economy;

namespace Game.Tests;

public sealed class EconomyTests
{
    [Fact]
    public void TheFirstHalfHourKeepsItsPromises()
    {
        using var game = TestGame.Boot();
        var diary = new Diary();

        new Playthrough(game.Host, diary).PlayUntil(30 * 60);

        Assert.All(diary.Promises(), promise => Assert.True(promise.IsKept, promise.ToString()));
    }

    [Fact]
    public void TheWrittenTablesFollowTheCurves()
    {
        var folder = Path.Combine(GameContent.SourceRoot!, "tables", "balance");

        Assert.All(TableWriter.Tables(), table => Assert.Equal(table.Value, File.ReadLines(Path.Combine(folder, table.Key))));
    }
}
