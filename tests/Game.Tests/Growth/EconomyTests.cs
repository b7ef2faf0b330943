/*
 * Guards the balance of the game as a whole, not single features. One test plays a booted game for
 * half an hour and checks the promises recorded on the way; the others compare table values with
 * the Economy curves in a light game, or with the files generated from them. Each test creates and
 * disposes its own game, since the class does not build on GrowthTest.
 */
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

    /// <summary>A damage race opens within the first stage's reach, and its last stage waits for the last streets.</summary>
    [Theory]
    [InlineData("monster_multiHP", 70)]
    [InlineData("union_boss_multiHP", 74)]
    [InlineData("skyline_multiHP", 104)]
    [InlineData("factionclash_bossmultiHP", 145)]
    public void EveryStageOfADamageRaceComesWithinReach(string table, int openingStreet)
    {
        using var game = TestGame.Light();

        // Hit points are stored as a mantissa and a power of ten: 2.5 with power 6 would be
        // 2,500,000.
        var stages = TableDatas.GetRows(table).Select(row => row.Float("HPStage") * Math.Pow(10, row.Int("HPStagePower"))).ToList();

        Assert.InRange(stages.Min(), 0, DamageOfARun(openingStreet));
        Assert.InRange(stages.Max(), DamageOfARun(170), DamageOfARun(200));
    }

    [Fact]
    public void WhoeverComesToTheParadeEveryDayReachesItsEveryPrize()
    {
        using var game = TestGame.Light();
        var parade = ActivitySystem.GetInstance().StartNow(ActivityIds.Parade);
        var runsADay = CoinProxy.GetInstance().GetKeyCount(ActivitySystem.GetInstance().GetTicketId(parade));
        var pointsARun = DropSystem.GetInstance().GetDropResult(ActivityConfig.LevelReward).Items
            .Single(item => item.ID == GameConstants.CURRENCY_TYPE_SCORE_IN_ACTIVITY).Count;

        var days = parade.LeftTime / TimeHelper.SecondsPerDay;
        var points = days * runsADay * pointsARun;

        // The dearest prize must need at least half of what daily visits earn, yet no more than
        // all of it.
        Assert.InRange(BonusInfo.Of(ActivityIds.Parade).Max(prize => prize.creditNum), points / 2, points);
    }

    [Fact]
    public void TheWrittenTablesFollowTheCurves()
    {
        var folder = Path.Combine(GameContent.SourceRoot!, "tables", "balance");

        // Compared line by line, so a changed curve fails here until the files are written anew.
        Assert.All(TableWriter.Tables(), table => Assert.Equal(table.Value, File.ReadLines(Path.Combine(folder, table.Key))));
    }

    // The least that the steady player's team was seen to deal in half a minute when it had come to a street.
    private static double DamageOfARun(int street) => 600 * Economy.Balance.MonsterHp(street);
}
