/*
 * Tests the settings, which are kept on the device as one JSON text, along with the red points,
 * the contact mail link and the help texts. Each test runs in a light game that is disposed after
 * it. The storage tests put a text under the storage key, load it, and compare what is written
 * back under the same key. The red point tests change what a system knows and then ask for the
 * point it would show.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class SettingStoreTests : IDisposable
{
    /// <summary>
    /// Written when the stored text is unusable as a whole, that is, cut off or not an object.
    /// </summary>
    private const string Defaults =
        """{"settingType2Value":[{"key":1,"value":1},{"key":2,"value":1},{"key":3,"value":1},{"key":4,"value":1}],"""
        + """
            "settingLanguage":null,"birthday":0}
            """;

    private readonly TestGame _game = TestGame.Light();

    private static SettingProxy Settings => SettingProxy.GetInstance();

    private static string Stored => Preferences.GetString(SettingProxy.StorageKey);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A null as the second argument means that the text must come back exactly as it was stored.
    /// Members of a wrong type are dealt with one by one, so the third case keeps its shape but
    /// loses the settings list, while broken JSON or a bare array brings the full defaults.
    /// </summary>
    [Theory]
    [InlineData(
        """{"settingType2Value":[{"key":2,"value":0}],"systemEnteredStatus":[{"key":"9","value":1}],"settingLanguage":"EN","birthday":2}""",
        null)]
    [InlineData("""{"settingLanguage":"JA","birthday":3}""", null)]
    [InlineData("""{"settingType2Value":7,"settingLanguage":[],"birthday":"soon"}""", """{"settingLanguage":null,"birthday":0}""")]
    [InlineData("{\"settingLang", Defaults)]
    [InlineData("[]", Defaults)]
    public void AStoredTextIsWrittenBackAsItWasOrMended(string stored, string? mended)
    {
        Preferences.SetString(SettingProxy.StorageKey, stored);
        Settings.LoadData();
        Settings.SaveData();
        Assert.Equal(mended ?? stored, Stored);
        // Music is type 1. It is on in the defaults and absent from the other texts, so a type
        // without an entry must read as on.
        Assert.True(Settings.GetSettingValue_bool(SETTING_TYPE_BGM));
    }

    [Fact]
    public void NothingIsWrittenUntilSomethingChanges()
    {
        Settings.LoadData();
        // Neither this call nor the null language makes a change worth storing, so the storage key
        // is not even created.
        Settings.SetSettingValue(5, false);
        Settings.SettingLanguage = null;
        Assert.False(Preferences.HasKey(SettingProxy.StorageKey));

        // A real change is written at once, with no call to SaveData.
        Settings.SetSettingValue(SETTING_TYPE_BGM, false);
        Assert.Contains("""{"key":1,"value":0}""", Stored);
    }

    [Fact]
    public void AnEntranceShowsItsPointOnceADayAndNeverWhileLocked()
    {
        Assert.False(Settings.IsShowSystemEntranceRedpoint(SystemIds.StarryBase));
        Assert.True(Settings.IsShowSystemEntranceRedpoint("activity_theme_1"));
        Settings.StoreEnterSystemView("activity_theme_1");
        Assert.False(Settings.IsShowSystemEntranceRedpoint("activity_theme_1"));
        Assert.True(Settings.IsShowSystemEntranceRedpoint("activity_theme_2"));

        // Skip moves the clock, and the two seconds played let the running game notice the new
        // day. The visit is then gone from the stored text too, so old entries do not pile up
        // there.
        _game.Skip(TimeSpan.FromDays(1));
        _game.Play(2);
        Assert.True(Settings.IsShowSystemEntranceRedpoint("activity_theme_1"));
        Assert.DoesNotContain("activity_theme_1", Stored);
    }

    /// <summary>
    /// Being unread comes first and gives the plain point, even for an ad mail. Once the mail is
    /// read, a reward not yet taken decides: the plain point for an ordinary mail, the video icon
    /// for an ad mail. Null means no point.
    /// </summary>
    [Theory]
    [InlineData(false, false, true, RedpointNode.ePointType.Redpoint)]
    [InlineData(false, true, false, RedpointNode.ePointType.Redpoint)]
    [InlineData(true, false, false, RedpointNode.ePointType.Redpoint)]
    [InlineData(true, true, false, RedpointNode.ePointType.VideoIcon)]
    [InlineData(true, true, true, null)]
    public void AMailLightsItsTabUntilItIsReadAndEmptied(bool isRead, bool isAd, bool isTaken, RedpointNode.ePointType? point)
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Profile);
        var sent = new Protocol.MailRecvModel { MailType = isAd ? Protocol.MailRecvModel.AdMail : 1 };
        MailDataProxy.GetInstance().MailData.Add(
            new MailModel(sent) { HasRead = isRead, HasReceivedReward = isTaken, Items = { new DropResultItem() } });
        Assert.Equal(point, SettingSystem.GetInstance().RedPoint_Mail());
    }

    [Fact]
    public void NewsOfTheRanksCountOnlyOnceTheyAreOpen()
    {
        // The system is fetched before the message is posted, so that it exists to hear it. The
        // news has to be remembered while the ranks are closed, as opening them brings no second
        // message.
        var points = SettingSystem.GetInstance();
        MSG_RANK_ENTRY_REFRESH.Post(3, RedpointNode.ePointType.VideoIcon);
        Assert.Null(points.RedPoint_Rank());
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        Assert.Equal(RedpointNode.ePointType.VideoIcon, points.RedPoint_Rank());
    }

    /// <summary>
    /// The &amp; and = of the subject are escaped as %26 and %3D, so a value cannot begin a further
    /// field such as cc, and the line break becomes %0A.
    /// </summary>
    [Fact]
    public void NoValueOfTheContactMailCanAddAHeader() => Assert.Equal(
        "mailto:a@b.c?subject=1%26cc%3Dx&body=PC%0A", ContactMail.CreateLink("a@b.c", "1&cc=x", "PC\n"));

    [Theory]
    [InlineData("EN", "plain", "en")]
    [InlineData("TC", "plain", "tc")]
    [InlineData("KR", "plain", "ko")]
    [InlineData("JA", "plain", "ja")]
    [InlineData("EN", "brace", "a { b")]
    [InlineData("EN", "unknown", "unknown")]
    public void AHelpTextComesFromTheColumnOfTheLanguage(string language, string key, string expected)
    {
        // The value columns run tc, en, ko, ja, so EN reads the second and KR the third. The lone
        // brace in row 2 is no valid format string, yet it has to come through unchanged. A key
        // without a row is returned as the text.
        TableDatas.LoadCsv("help_txt", "ID,TextKey,TextValue1,TextValue2,TextValue3,TextValue4\n1,plain,tc,en,ko,ja\n2,brace,,a { b,,");
        Localization.SetLanguage(language);
        Assert.Equal(expected, UIGameHelp.Format(key));
    }
}
