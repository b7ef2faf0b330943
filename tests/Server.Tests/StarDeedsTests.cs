/*
 * Tests the rules for occupying stars without a server. Two players share one room, and the weak
 * one holds a moon from second 0. Each call to After builds new deeds over that room at a given
 * time, so time passes only through its argument, while scores and occupations stay in the shared
 * objects.
 */
using Server.StarryBase;
using static Protocol.eStarryBaseResultType;

public sealed class StarDeedsTests
{
    private const int Moon = 2;
    private const int OtherMoon = 3;
    private const int Start = 1000;
    private const int Hour = Duration.Hour;

    private readonly StarRoom _room = new();
    private readonly StarryBasePlayerInfoModel _weak = new() { UserId = "1", RoleFightData = new FightData { Number = 1 } };
    private readonly StarryBasePlayerInfoModel _strong = new() { UserId = "2", RoleFightData = new FightData { Number = 1, Power = 9 } };

    public StarDeedsTests()
    {
        _room.Data.RobotList = new() { ["1"] = _weak, ["2"] = _strong };
        After(0).Hold(_weak, Moon);
    }

    [Theory]
    [InlineData(3600, 0)]
    [InlineData(3660, 61)]
    [InlineData(30 * Hour, 720)]
    public void AStarPaysOnceForItsTimeFromTheLeastToTheMost(int seconds, int pay)
    {
        // Pay is one point a minute: nothing at 60 minutes, 61 at 61 minutes and at most 720,
        // which is twelve hours. Settling again adds nothing.
        After(seconds).Settle(_weak);
        After(seconds).Settle(_weak);

        Assert.Equal((pay, 0), (_weak.Score, _weak.StarID));
    }

    [Fact]
    public void AStarGivenUpIsFreeAtOnceAndPaidForItsTimeWhenItIsSettled()
    {
        Assert.Equal(Success, After(2 * Hour).GiveUp(_weak));
        Assert.Equal(Hold_Success, After(3 * Hour).Hold(_strong, Moon));
        // Only the two hours held count, 2 × 60 = 120, not the time until settling.
        After(9 * Hour).Settle(_weak);

        Assert.Equal((120, CannotHanle), (_weak.Score, After(9 * Hour).GiveUp(_weak)));
    }

    [Fact]
    public void AnOccupationSuffersFiveTheftsAndTheNextStartsAfresh()
    {
        // ToList runs all six thefts now, before the next occupation.
        var results = Enumerable.Range(0, 6).Select(_ => After(10 * Hour).Steal(_strong, Moon, null)).ToList();
        After((10 * Hour) + 1).Hold(_weak, OtherMoon);

        Assert.Equal(5, results.IndexOf(CannotHanle));
        // Ten hours mine 600; each theft brings the thief 120 but costs the owner 24.
        Assert.Equal((5 * 120, 600 - (5 * 24), 0), (_strong.Score, _weak.Score, _weak.GetStolenTimes()));
    }

    [Fact]
    public void ASeizeWaitsForTheShieldAndLeavesTheLoserWhatWasMinedUntilThen()
    {
        After(0).Shield(_weak);
        Assert.Equal(CannotHanle, After(Hour).Seize(_strong, Moon, null));
        Assert.Equal(CannotHanle, After(Hour).Hold(_strong, Moon));

        // The shield blocks until it is expired, so this must precede the seizure.
        After(5 * Hour).ExpireShields();
        Assert.Equal(Battle_Victory, After(5 * Hour).Seize(_strong, Moon, null));
        After(9 * Hour).Settle(_weak);

        // Five hours mine 300: the loser keeps 270, the winner gets 75, and the hours up to 9 pay
        // the loser nothing.
        Assert.Equal((Moon, 75, 300 - 30), (_strong.StarID, _strong.Score, _weak.Score));
    }

    [Fact]
    public void NobodyTakesWhatIsTheirsAlreadyOrDoesNotExist()
    {
        Assert.Equal(CannotHanle, After(Hour).Hold(_strong, 999));
        Assert.Equal(CannotHanle, After(Hour).Shield(_strong));
        Assert.Equal(CannotHanle, After(Hour).Seize(_weak, Moon, null));
        Assert.Equal(Player_Null, After(Hour).Steal(_weak, Moon, null));
        Assert.Equal([Success, CannotHanle], [After(Hour).Shield(_weak), After(Hour).Shield(_weak)]);
    }

    [Theory]
    [InlineData(1, 12, 2)]
    [InlineData(1, 60, 1)]
    [InlineData(3, 28, 3)]
    [InlineData(3, 29, 2)]
    [InlineData(6, 1, 6)]
    public void TheFinalRankMovesATier(int tier, int rank, int next) =>
        Assert.Equal(next, StarryRules.TierAfter(new StarryBasePlayerInfoModel { Tier = tier, Rank = rank }));

    // Fights among robots need no teams.
    private StarDeeds After(int seconds) => new(_room, null!, Start + seconds, new Random(1));
}
