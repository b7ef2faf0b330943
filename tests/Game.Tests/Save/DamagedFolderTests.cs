/*
 * Damages the data folder while the game is closed, or blocks it while the game runs, and checks
 * what the player keeps and is told. Most tests first gain a gift of diamonds, restart the game
 * with a callback that deletes or garbles files, and then compare the balance and the notice
 * popup. The others put a plain file where the preferences folder belongs, so that saving fails
 * until the file is deleted. Files and Delete resolve the patterns that name the victims, relative
 * to the data folder.
 */
using Server.Saves;

namespace Game.Tests;

/// <summary>Whatever happens to the files beside a good save, the player goes on where they were.</summary>
public sealed class DamagedFolderTests : IDisposable
{
    private const string Notice = nameof(UICommonPopupTipsView);
    /// <summary>
    /// The tests only check that the balance is at least this much, so other gains do not disturb
    /// them.
    /// </summary>
    private const long Gift = 1_000_000;

    /// <summary>
    /// The flag tells whether the first start after the damage must show the notice. In this table
    /// that is so exactly where the database is lost or emptied.
    /// </summary>
    private static readonly Dictionary<string, (bool NeedsNewAccount, Action<string> Do)> Damages = new()
    {
        ["no guest id"] = (false, folder => Delete(folder, "credentials/ZUBR_GameUtils_UniqueId-*")),
        ["garbled guest id"] = (false, folder => File.WriteAllText(Files(folder, "credentials/ZUBR_GameUtils_UniqueId-*")[0], "junk")),
        ["no credentials"] = (false, folder => Delete(folder, "credentials/*")),
        ["neither credentials nor database"] = (true, folder => Delete(folder, "credentials/*", "server.db*")),
        ["no database"] = (true, folder => Delete(folder, "server.db*")),
        ["no database beside an earlier version's save"] = (true, folder => Delete(folder, "server.db*", "preferences/guests-*")),
        ["emptied database"] = (true, folder => File.WriteAllBytes(Path.Combine(folder, "server.db"), [])),
    };

    private readonly TestGame _game = TestGame.Boot();

    public static TheoryData<string> DamageNames => [.. Damages.Keys];

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(DamageNames))]
    public void TheSaveIsPlayedOnAndTheNextStartFindsItToo(string damage)
    {
        Wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, Gift, default);

        _game.Restart(whileClosed: Damages[damage].Do);
        Assert.InRange(Diamonds, Gift, long.MaxValue);
        Assert.Equal(Damages[damage].NeedsNewAccount, _game.IsShown(Notice));

        // A second start without new damage shows that the recovered state was itself saved and
        // that the notice does not come back.
        _game.Restart();
        Assert.InRange(Diamonds, Gift, long.MaxValue);
        Assert.False(_game.IsShown(Notice));
    }

    [Theory]
    [InlineData("deleted", false, "save_recovered")]
    [InlineData("damaged", true, "save_lost")]
    [InlineData("deleted", true, "save_lost")]
    public void ThePlayerHearsWhetherALostSaveHasBeenReplaced(string save, bool isDatabaseLost, string text)
    {
        _game.Restart(whileClosed: folder =>
        {
            Array.ForEach(
                Files(folder, "preferences/QV_SAVES-*"), save == "deleted" ? File.Delete : file => File.WriteAllText(file, "junk"));
            // "none" matches no file, so the database stays.
            Delete(folder, isDatabaseLost ? "server.db*" : "none");
        });

        Assert.Equal(Localization.Format(text), _game.TextOf(Notice + "/Content"));
    }

    [Theory]
    [InlineData("deleted")]
    [InlineData("damaged")]
    public void WithNothingButTheDatabaseLeftThePlayerGetsTheirAccountAndItsLastUploadBack(string files)
    {
        var me = User.UserID;
        // Gives the version of the newest upload the backend holds for this account, or null if
        // there is none.
        long? Uploads() => _game.Network.Backend.Get<SaveStore>().LatestStamp(long.Parse(me))?.Version;
        _game.Until(() => RTSManager.GetInstance().AfterSaveRecord);
        Wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, Gift, default);
        // Comparing with null yields false, so the wait below can only end if an upload exists
        // already at this point.
        var before = Uploads();
        RTSManager.GetInstance().SaveToServer();
        _game.Until(() => Uploads() > before, "the upload");

        _game.Restart(whileClosed: folder =>
        {
            string[] lost = [.. Files(folder, "credentials/*"), .. Files(folder, "preferences/*")];
            Array.ForEach(lost, files == "deleted" ? File.Delete : file => File.WriteAllText(file, "junk"));
        });

        // The same user id shows that the old account was found again through the database, not
        // replaced by a new one.
        Assert.Equal(me, User.UserID);
        Assert.InRange(Diamonds, Gift, long.MaxValue);
        Assert.Equal(Localization.Format("save_recovered"), _game.TextOf(Notice + "/Content"));
    }

    [Fact]
    public void NobodyMissesTheSaveOfAnAccountThatWasDeleted()
    {
        var isDeleted = false;
        AccountSDKProxy.GetInstance().DeleteAccount(result => isDeleted = result);
        _game.Until(() => isDeleted);

        _game.Restart();

        // After a deletion the absence of a save is expected, so no loss may be reported.
        Assert.False(_game.IsShown(Notice));
    }

    [Fact]
    public void ThePlayerHearsOnceThatNothingCanBeSaved_AndAgainWhenTheDiskIsFullAnotherTime()
    {
        HearThatNothingIsSaved();
        Assert.Contains(Preferences.Folder, _game.TextOf(Notice + "/Content"));
        _game.Play(0.5);
        _game.Tap(Notice + "/Confirm");
        _game.Play(2);
        // Saving is still blocked here; once confirmed, the notice must not return for the same
        // trouble.
        Assert.False(_game.IsShown(Notice));

        File.Delete(Preferences.Folder);
        // Flush itself is the condition, so it is repeated until it reports success. Only then
        // does the next blockade count as a new one.
        _game.Until(Preferences.Flush);
        _game.Play(700);
        HearThatNothingIsSaved();
    }

    [Fact]
    public void WhoeverWaitsForTheDiskWaitsUntilItTakesTheSave()
    {
        BlockSaves();
        Wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, Gift, default);
        var isSaved = false;
        RTSManager.GetInstance().WhenSaved(() => isSaved = true);
        _game.Until(() => Preferences.IsFailing);
        _game.Play(3);
        // The callback must stay silent while writing fails, even though the save has already been
        // attempted.
        Assert.False(isSaved);

        File.Delete(Preferences.Folder);
        _game.Until(() => isSaved, "the save", limitSeconds: 3);
    }

    [Fact]
    public void WhoeverMakesRoomOnlyAfterTheGameHasEndedLosesNothing()
    {
        BlockSaves();
        Wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, Gift, default);
        Stage.Quit();

        List<string> told = [];
        // The callback makes room while it is being told, so the save has to be written after it
        // returns. The second call then finds nothing left to report, which is why exactly one
        // text is expected.
        DataFolderNotices.OnEnded((_, text) =>
        {
            told.Add(text);
            File.Delete(Preferences.Folder);
        });
        DataFolderNotices.OnEnded((_, text) => told.Add(text));

        Assert.DoesNotContain('<', Assert.Single(told));
        var save = Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY);
        // A fresh store reads from the disk, so this compares the file with what the game holds in
        // memory.
        Assert.Equal(save, new PreferenceStore(Preferences.Folder).Get(RTSManager.SAVE_BUNDLE_KEY));
    }

    private void HearThatNothingIsSaved()
    {
        BlockSaves();
        // The gain gives the game something to save; without a pending change there might be
        // nothing to fail.
        Wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, Gift, default);
        _game.Until(() =>
        {
            Preferences.Flush();
            return _game.IsShown(Notice);
        });
    }

    // The game makes the folder anew as soon as the file is gone.
    private void BlockSaves()
    {
        _game.Expect("Cannot save to");
        // Writes what is pending before the folder goes, so that the failure starts with the
        // changes made afterwards. A file of the same name then keeps anything from being written
        // beneath that path.
        Preferences.Flush();
        Directory.Delete(Preferences.Folder, recursive: true);
        File.WriteAllText(Preferences.Folder, "in the way");
    }

    private static string[] Files(string folder, string pattern) =>
        Directory.GetFiles(Path.Combine(folder, Path.GetDirectoryName(pattern)!), Path.GetFileName(pattern));

    /// <summary>
    /// The matches are gathered in an array before the first deletion, so the search never runs
    /// over a folder that is changing.
    /// </summary>
    private static void Delete(string folder, params string[] patterns) =>
        Array.ForEach([.. patterns.SelectMany(pattern => Files(folder, pattern))], File.Delete);
}
