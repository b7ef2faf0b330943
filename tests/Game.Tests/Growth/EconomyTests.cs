using Economy;

namespace Game.Tests;

public sealed class EconomyTests
{
    [Fact]
    public void TheFirstHalfHourKeepsItsPromises()
    {
        using var game = TestGame.Boot();
        var diary = new Diary();
        var player = new Playthrough(game.Host, diary);

        diary.BeginVisit();
        player.PlayUntil(minutes: 30);

        Assert.All(player.Promises(), promise => Assert.True(promise.IsKept, promise.ToString()));
    }

    [Fact]
    public void TheWrittenTablesFollowTheCurves()
    {
        var folder = Path.Combine(GameContent.SourceRoot!, "tables", "balance");

        Assert.All(TableWriter.Tables(), table => Assert.Equal(table.Value, File.ReadLines(Path.Combine(folder, table.Key))));
    }
}
