/*
 * Checks what holding a star pays: the hourly rate with its bonus, the losses to attacks, the
 * seconds that count and the settled sum, and also the label of a room. Holders are built by hand
 * with start times counted back from `Now`, then handed to the static helpers. The test class is
 * constructed anew for each case, so each has its own `TestGame`, which `Dispose` ends.
 */
using Game.Modes.StarryBase;
using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;
using static Protocol.eStarryBaseResultType;

namespace Game.Tests;

public sealed class StarProfitTests : IDisposable
{
    private const int Planet = 1;
    private const int Moon = 99;

    private readonly TestGame _game = TestGame.Light();

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheBonusCountsEachFavouredDefenderAndLossesOnlyThoseOfThisOccupation()
    {
        var favoured = StarryBaseTableDatas.GetStarTableData(Planet)!.constellationIDs_Bonus[0];
        var heroes = TableDatas.GetRows("lead").ToLookup(row => row.Int("Constellation") == favoured, row => row.IntID);
        // Two favoured heroes bring the 20% expected below; the third, of another constellation,
        // must add nothing.
        int[] team = [.. heroes[true].Take(2), heroes[false].First()];
        var start = Now - 5400;
        var holder = new StarryBasePlayerInfoModel
        {
            StarID = 1,
            Tier = 3,
            HoldStartTime = start,
            RoleDatas_protect = [.. team.Select(id => new ItemData { ItemId = id })],
            StolenDatas = [Attack(start, DefenseTheft_Fail, 40), Attack(start, Battle_Victory, 7), Attack(start - 1, DefenseTheft_Fail, 9)],
            SeizeDatas = [Attack(start, Battle_Victory, 5)],
        };

        // 140 an hour and a fifth of that, for an hour and a half.
        Assert.Equal((168, 2, -40), (GetProfitRate(1, holder, Planet), holder.GetStolenTimes(), FinalLost(1, holder)));
        // 168 an hour for 5400 seconds is 252, and 252 - 40 = 212. The 7 belongs to another
        // result, the 9 to an attack one second before the hold began, and the 5 to `SeizeDatas`,
        // so none of them is deducted.
        Assert.Equal(212, FinalSettlement(1, holder, activeOut: false, out var text, Planet));
        Assert.Equal("212(<color=#EA4848>-40</color>)", text);
        GetConstellationBonus(1, holder, out var bonus, Planet);
        Assert.Equal("<color=#21E738>+20%</color>", bonus);
        Assert.Equal(0, StarryBaseTableDatas.GetConstellationMsg(Moon, out _));

        static BehavioralData Attack(long time, eStarryBaseResultType result, int lost) => new(time, "7", result, 1, lost, null);
    }

    [Fact]
    public void ARunningOccupationIsCappedOneEndedByHandCountsAfterTheLeastTimeAndAnEndedOneAsItWas()
    {
        var least = StarryBaseSystem.ObtainProfitMinTime;
        var full = StarryBaseTableDatas.GetStarTableData(Moon)!.occupationTime_Max;
        foreach (var (held, ended, byHand, expected) in new[]
        {
            (least, false, true, 0), (least + 1, false, true, least + 1), (full + 50, false, true, full + 50),
            (full + 50, false, false, full), (full + 50, true, false, full + 50),
            // A clock that was ahead when the occupation began.
            (-50, false, false, 0), (-50, true, false, 0),
        })
        {
            // An end time of 0 marks a hold that still runs. Given up by hand, it counts 0 at
            // exactly the least time and in full from one second later.
            var entry = new StarryBasePlayerInfoModel { StarID = 2, HoldStartTime = Now - held, HoldEndTime = ended ? Now : 0 };
            Assert.Equal(expected, GetOccupyTime(entry, byHand, Moon));
        }
    }

    [Fact]
    public void AStarThatIsFullEarnsNoMoreUntilItIsLost()
    {
        var full = StarryBaseTableDatas.GetStarTableData(Moon)!.occupationTime_Max;
        // `GetOccupyTime` leaves an ended hold uncapped, so this checks that the settlement itself
        // stops at the full time, even for a hold three times as long.
        int[] incomes = [.. new[] { full, full * 3 }.Select(held =>
            FinalSettlement(2, new StarryBasePlayerInfoModel { HoldStartTime = Now - held, HoldEndTime = Now }, activeOut: false, Moon))];

        // Without this, two incomes of 0 would pass as equal.
        Assert.True(incomes[0] > 0);
        Assert.Equal(incomes[0], incomes[1]);
    }

    [Fact]
    public void ARoomHasANameANumeralAndNoMorePeopleThanPlaces()
    {
        var visit = StarryBaseSystem.GetInstance();
        var room = new RoomData { Result = Success, RoomNum = 31 };
        visit.UpdateRoomData(room);
        Assert.Equal($"{Localization.Format("星战服务器名字_1")}-II (1/60)", visit.GetRoomMsgString());

        for (var id = 0; id < 75; id++)
        {
            // The list is filled after `UpdateRoomData` and not handed over again, so the label
            // must follow this same room object.
            room.PlayerList[$"{id}"] = new StarryBasePlayerInfoModel();
        }

        Assert.EndsWith("(60/60)", visit.GetRoomMsgString());
        // Names repeat after 30 rooms: room 31 takes name 1 with the numeral II, while 30 and 60
        // both take name 30, not 0.
        Assert.Equal(("星战服务器名字_30", "星战服务器名字_30"), (StarryBaseSystem.GetRoomNameKey(30), StarryBaseSystem.GetRoomNameKey(60)));
    }
}
