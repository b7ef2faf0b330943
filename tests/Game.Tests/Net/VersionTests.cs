/*
 * Checks how the client judges version strings, what version it shows, and how the server's
 * version file steers the start. The constructor fixes the client at 1.2.3 in the shared game
 * definition, and xUnit runs it anew before each test row, so the expected results count from that
 * number. The upgrade test follows a reply from the fake network through the listener and the
 * chosen strategy to the flags it leaves behind.
 */
using static Game.Net.VersionUtility;

namespace Game.Tests;

public sealed class VersionTests : NetTest
{
    public VersionTests()
    {
        var define = ResourceManager.GetInstance().GameDefine;
        (define.version1, define.version2, define.version3) = (1, 2, 3);
    }

    private static GameVersion Client => GameVersion.GetInstance();

    /// <summary>
    /// The rows fit a comparison by one number with steps of 100: 1.1.104 gives 10204 against the
    /// client's 10203 and counts as newer, while 1.1.99 gives 10199. The RTS check differs, as it
    /// takes 1.1.104 but refuses 1.2.10.
    /// </summary>
    [Theory]
    [InlineData("1.2.10", true, false, false, false)]
    [InlineData("1.2.3", false, false, false, true)]
    [InlineData("1.1.99", false, true, true, true)]
    [InlineData("1.1.104", true, false, false, true)]
    [InlineData("1.2", false, false, true, false)]
    [InlineData("1.x.3", false, false, true, false)]
    [InlineData("", false, false, false, true)]
    public void OtherVersionsAreJudgedAgainstTheClient(string version, bool newer, bool older, bool rewarded, bool loadable)
    {
        Assert.Equal((newer, older), (Client.IsNeedUpdate(version), Client.LessThenCurrentVersion(version)));
        Assert.Equal(rewarded, Client.IsNeedSendReward(version));
        Assert.Equal(loadable, Client.CheckRTSVersion(new RTSVersion { Version = version }));
    }

    [Theory]
    [InlineData("""{ "clientVersion": "1.2.3", "resourcesVersion": 5 }""", false, "1.2.3.5")]
    [InlineData("""{ "clientVersion": "1.2.3", "resourcesVersion": 5 }""", true, "1.2.3.5_Alpha")]
    [InlineData("""{ "clientVersion": "1.2.2", "resourcesVersion": 5 }""", false, "1.2.3")]
    [InlineData("""{ "clientVers""", false, "1.2.3")]
    public void ResourcesVersionIsShownOnlyWhenItBelongsToThisClient(string file, bool debug, string shown)
    {
        GameConstants.DEBUG_MODEL = debug;
        // WriteAllText makes no folders, so the folder has to exist first.
        Directory.CreateDirectory(Path.GetDirectoryName(Settings.GetPersistentVersiongFilePath())!);
        File.WriteAllText(Settings.GetPersistentVersiongFilePath(), file);

        Assert.Equal(shown, Client.CompleteFullVersion);
    }

    [Fact]
    public void BuildDatesAndListsAreWrittenInTheirFixedForms()
    {
        // Year 24, month 03 and day 7 run together as 24037, the day without a leading zero. In
        // the list the second separator stands before the last item, hence 1.2_3.
        Assert.Equal("1.2.3.24037_0", GenerateFullVersion(new VersionInfo(1, 2, 3), new DateTime(2024, 3, 7), greekMode: false));
        Assert.Equal(("1.2.3.", "1.2_3"), (CombineContext(".", "", 1, 2, 3), CombineContext(".", "_", 1, 2, 3)));
    }

    [Theory]
    [InlineData("{'code':1,'data':{'app':{'is_up':true}}}", Upgrade.UpgradeType.Nil, false, false)]
    [InlineData("{'code':0}", Upgrade.UpgradeType.Nil, false, false)]
    [InlineData("{'data':{'app':{'review':true,'config':{'a':'b'}}}}", Upgrade.UpgradeType.None, true, false)]
    [InlineData("{'data':{'app':{'review':true,'config':{'a':1}}}}", Upgrade.UpgradeType.None, false, false)]
    [InlineData("{'data':{'resources':{'is_up':true,'ver':'1.2.3.7'}}}", Upgrade.UpgradeType.Resources, false, true)]
    [InlineData("{'data':{'resources':{'is_up':true,'ver':'1.2.3.5'}}}", Upgrade.UpgradeType.Resources, false, false)]
    [InlineData("{'data':{'resources':{'is_up':true,'ver':'a/b.c/d.e.7'}}}", Upgrade.UpgradeType.Resources, false, false)]
    public void VersionFileDecidesReviewAndDownloadWithoutStoppingTheStart(
        string file, Upgrade.UpgradeType expected, bool review, bool download)
    {
        // The resources stand at 5, so a ver ending in 7 asks for a download and the same one
        // ending in 5 does not.
        Client.ResourcesVersionController.SetResourcesVersion(new ResourcesVersion("1.2.3", 5));
        Network.Overrides["version"] = TestNetwork.Reply(file);

        var (response, type) = AnswerOf<(UpgradeResponse, Upgrade.UpgradeType)>(answer =>
        {
            Client.VersionUpgrade.AddUpgradeResponseListener((_, response, type) => answer((response!, type)));
            Client.CheckUpgrade();
        });
        // Nil counts as going on by itself. For the other types Execute must call back, and a
        // missing strategy would leave this false.
        var wentOn = type == Upgrade.UpgradeType.Nil;
        UpgradeStrategy.ApplyUpgradeProcess(type)?.Execute(response, () => wentOn = true);

        Assert.Equal((expected, review, download, true), (type, NetWorkHelper.ReviewFlag, Settings.MUST_DOWNLOAD, wentOn));
        Assert.DoesNotContain('/', response.data?.resources?.ver ?? "");
    }
}
