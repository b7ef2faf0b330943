/*
 * Checks the player's stored data: name and avatars, flags, spending milestones and the bag. The
 * constructor sets the clock to a zone three and a half hours behind UTC and loads a small avatar
 * table before logging in, so the new player's starting avatars come from these rows. The tests
 * then move the host's clock where time matters and question the stores, which are singletons
 * living as long as the rig.
 */
using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Tests;

public sealed class PlayerStoresTests : IDisposable
{
    private const string Avatars = """
        ID,Type,Resources,Resources_1,Resources_2,Get_Type,Get_Type1,Get_Key,Get_Key_1,Avatar_Name,Time_Limit
        11,1,,,,1,0,,,,0
        12,1,,,,2,999,,,,0
        13,1,,,,2,999,,,,0
        21,2,,,,1,0,,,,0
        22,2,,,,3,0,,,,0
        23,2,,,,3,0,,,,60
        41,4,,FF0000,,1,0,,,,0
        """;

    private readonly ArchiveRig _rig = new();

    public PlayerStoresTests()
    {
        _rig.Host.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("west", new TimeSpan(-3, -30, 0), null, null);
        TableDatas.LoadCsv("avatar", Avatars);
        SystemManagement.GetInstance().Init();
        _rig.LogIn();
    }

    private static Player Player => Player.GetInstance();

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    private static HeadProxy Heads => HeadProxy.GetInstance();

    public void Dispose() => _rig.Dispose();

    [Fact]
    public void ANewPlayerHasANameAndTheStartingAvatars()
    {
        Assert.Matches("^Player_[0-9]{6}$", Profile.NickName);
        Assert.Equal(("11", "21", "-1", "41"), (Profile.HeadIconId, Profile.HeadFrameID, Profile.TitleFrameID, Profile.NickNameColorID));
        Assert.Equal(("FF0000", ""), (Heads.tableDatas[41].nickNamecolor, Heads.tableDatas[41].uiSpineAssetName));

        // Rows 12 and 13 both fit role 999, but the first one alone is given.
        Heads.AddHeadIconByObtainRole(999);
        Assert.Equal([11, 12], Heads.Data.HeadIcons);
    }

    [Fact]
    public void DailyFlagsEndAtMidnightOfTheZoneInWhichThePlayerBegan()
    {
        Player.SetPlayerFlag_Daily(1, true);
        Player.SetPlayerFlag(1, true);
        _rig.Host.Step(3);
        _rig.Host.Clock.Zone = TimeZoneInfo.Utc;
        // The zone changes and the game restarts before the flags are read, so the end of the day
        // has to come from what was stored. Midnight in the first zone lies about 17 hours ahead;
        // by UTC it would come 3.5 hours sooner, and the check at 16.9 hours would fail.
        _rig.Restart();

        _rig.Host.Skip(TimeSpan.FromHours(16.9));
        Assert.True(Player.GetPlayerFlag_Daily(1));
        _rig.Host.Skip(TimeSpan.FromHours(0.2));
        Assert.Equal((false, true), (Player.GetPlayerFlag_Daily(1), Player.GetPlayerFlag(1)));
    }

    [Theory]
    [InlineData(150, 0, "")]
    [InlineData(199, 0, "150")]
    [InlineData(251, 2, "250 200 150")]
    [InlineData(251, 3, "")]
    public void EarlySpendingMilestonesAreReportedOnce(int cents, int daysLater, string milestones)
    {
        var analytics = new AnalyticsRecorder();
        analytics.Install();
        Player.Data.RechargeData.Add(new RechargeData("order", "store", cents, TimeHelper.GetTimeStamp_UTC()));
        _rig.Host.Skip(TimeSpan.FromDays(daysLater));

        Player.CheckRechargeEvent();
        // The second call must add nothing. For 251 cents after two days the events come highest
        // first: 250, 200, 150.
        Player.CheckRechargeEvent();

        Assert.Equal(milestones, string.Join(' ', analytics.Events.Select(sent => sent.Name.Replace("d3_recharge_", ""))));
        Assert.Equal(daysLater == 0 ? cents : 0, Player.GetRechargeUsdCent(days: 1));
    }

    [Fact]
    public void ATimedFrameRunsOutAndThePreviousOneReturns()
    {
        Heads.AddAvatar(AvatarType.HeadFrame, 22);
        Heads.AddAvatar(AvatarType.HeadFrame, 23);
        Profile.HeadFrameID = "22";
        // Wearing 22 first makes it the frame to return to when the 60 seconds of 23 are over.
        Profile.HeadFrameID = "23";
        Heads.AddClickRecord(AvatarType.HeadFrame, 21);
        // With 21 and 22 seen, the red dot hangs on 23 and goes out with it.
        Heads.AddClickRecord(AvatarType.HeadFrame, 22);

        _rig.Host.Skip(TimeSpan.FromSeconds(59));
        Heads.Update(1);
        Assert.Equal(("23", "00H:00M:01S", true),
            (Profile.HeadFrameID, Heads.GetRemainingTime(23), Heads.ExitRedDot(AvatarType.HeadFrame)));

        _rig.Host.Skip(TimeSpan.FromSeconds(1));
        Heads.Update(1);
        // The stored id is read here, so the return to 22 is written down and not just shown.
        Assert.Equal(("22", "", false), (Profile.Data.HeadFrameID, Heads.GetRemainingTime(23), Heads.ExitRedDot(AvatarType.HeadFrame)));
    }

    [Theory]
    [InlineData("0", "0")]
    [InlineData("12", "11")]
    [InlineData("", "11")]
    [InlineData("picture.png", "11")]
    public void AHeadIconThatIsNotOwnedIsNotShown(string stored, string shown)
    {
        Profile.Data.HeadIconId = stored;

        // Reading falls back to 11 for an icon that is not owned or not a number, but leaves the
        // stored text alone. The id 0 passes as it is.
        Assert.Equal((shown, stored), (Profile.HeadIconId, Profile.Data.HeadIconId));
    }

    [Fact]
    public void TheBagCountsWithoutWrapping_AndAWingMaterialOpensWings()
    {
        const int pattern = 20000001;
        var bag = BackpackProxy.GetInstance();
        Assert.False(SystemManagement.IsSystemOpen("10026"));

        bag.AddCommonItem(pattern, 5);
        Assert.True(SystemManagement.IsSystemOpen("10026"));
        // Asking for 6 of 5 is refused and takes nothing, or the next call could not take 5.
        Assert.Equal((false, true, 0),
            (bag.ConsumeCommonItem(pattern, 6), bag.ConsumeCommonItem(pattern, 5), bag.GetCommonItemNumer(pattern)));

        bag.AddCommonItem(pattern, int.MaxValue);
        bag.AddCommonItem(pattern, 1);
        Assert.Equal(int.MaxValue, bag.GetCommonItemNumer(pattern));
        Assert.Throws<KeyNotFoundException>(() => bag.AddCommonItem(-4, 1));
    }
}
