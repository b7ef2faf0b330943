/*
 * Checks which copy of a save the game loads, the device's, a former guest's or the server's, and
 * that no login destroys a copy that it could not use. The tests put bundles into the scripted
 * server or the preferences, log in through ArchiveRig, and then read the diamonds, the codes that
 * the manager reported and what is stored on the device. The number of diamonds differs from copy
 * to copy, so the balance tells which one won. A restart ends the host and logs in again, and
 * files may be damaged in between. In the code lists a login that loads ends with 11 and one that
 * fails ends with 12.
 */
using SaveBundle = Game.Save.RTSManager.SaveBundle;

namespace Game.Tests;

public sealed class ArchiveLoadTests : IDisposable
{
    /// <summary>
    /// Each action changes the save file in place, and the key is the name of the test case. The
    /// bit flip touches byte 200, so the file must be longer than that. The editor case keeps the
    /// same text but stores it as UTF-16 with a byte order mark, so the characters are right and
    /// the bytes are not.
    /// </summary>
    private static readonly Dictionary<string, Action<string>> Damages = new()
    {
        ["emptied"] = file => File.WriteAllBytes(file, []),
        ["cut in half"] = file => Edit(file, bytes => bytes[..(bytes.Length / 2)]),
        ["last byte lost"] = file => Edit(file, bytes => bytes[..^1]),
        ["one bit flipped"] = file => Edit(file, bytes => [.. bytes[..200], (byte)(bytes[200] ^ 1), .. bytes[201..]]),
        ["zeroed"] = file => Edit(file, bytes => new byte[bytes.Length]),
        ["junk appended"] = file => File.AppendAllText(file, "AAAA"),
        ["checksum lost"] = file => Edit(file, bytes => bytes[65..]),
        ["saved by an editor"] = file => File.WriteAllText(file, File.ReadAllText(file), System.Text.Encoding.Unicode),
        ["another file's content"] = file => File.WriteAllText(file, "<html></html>"),
        ["deleted"] = File.Delete,
    };

    /// <summary>
    /// xUnit creates the test class anew for each case, so the folder, the server and the codes are
    /// never shared between cases.
    /// </summary>
    private readonly ArchiveRig _rig = new();

    /// <summary>
    /// The theory gets the names and looks the action up itself, because a string can be shown and
    /// serialized as test data and a delegate cannot.
    /// </summary>
    public static TheoryData<string> DamageNames => [.. Damages.Keys];

    public void Dispose() => _rig.Dispose();

    [Fact]
    public void BeforeTheLoadTheProfileTakesNoWrites()
    {
        var profile = PlayerInfoProxy.GetInstance();

        (profile.NickName, profile.StageRankReward, profile.RefreshTimestamp) = ("Ann", true, 7);

        // The assignments went through without an exception, yet all three properties still read
        // as their defaults.
        Assert.Equal(("Player_Unknow", false, 0), (profile.NickName, profile.StageRankReward, profile.RefreshTimestamp));
    }

    [Fact]
    public void ALoadTellsTheArchiveSdkWhoPlaysAndWhere()
    {
        _rig.LogIn("ann");

        Assert.Equal(("ann", User.DeviceID), (AppConfig.UserId, AppConfig.DeviceId));
        Assert.Equal("ws://127.0.0.1/document", AppConfig.Url);
    }

    [Fact]
    public void AfterAFailureOfTheSdkTheNextLoginAsksAgain()
    {
        _rig.Server.UserID = "ann";
        _rig.Manager.Init();
        // No frame runs between Init and these callbacks, so the failure arrives while the first
        // load is still open. The three calls report 2, 12 and 0, and the second login must then
        // go through the whole of 1, 10, 11 again.
        _rig.Manager.OnError(0, "lost");
        _rig.Manager.OnGetArchiveFail(ArchiveFail.WebSocketError, "lost");
        _rig.Manager.OnClosed(0, "");
        _rig.LogIn();

        Assert.Equal([1, 10, 2, 12, 0, 1, 10, 11], _rig.Codes);
    }

    /// <summary>
    /// For the same account and lineage the later time wins and a tie goes to the device: 1000.5
    /// against 1000.5 keeps the device copy, 1000.6 on the server beats it. A server time that is
    /// not a number loses. With another lineage the device copy needs both the server's word that
    /// the account is on this device and the later time. A former guest's copy needs that word in
    /// every row that it wins, and a lineage that is the server's or a new account.
    /// </summary>
    [Theory]
    [InlineData("ann", "A", 1000.5, "A", 1000.5, false, true)]
    [InlineData("ann", "A", 1000.5, "A", 1000.6, false, false)]
    [InlineData("ann", "A", -5, "A", 0, false, true)]
    [InlineData("ann", "A", 1, "A", double.NaN, false, true)]
    [InlineData("ann", "A", 2000, "B", 1000, false, false)]
    [InlineData("ann", "A", 2000, "B", 1000, true, true)]
    [InlineData("ann", "A", 1000, "B", 2000, true, false)]
    [InlineData("ann", "A", 2000, SaveBundle.NewAccount, 0, true, true)]
    [InlineData("ann", SaveBundle.NewAccount, 2000, SaveBundle.NewAccount, 0, false, false)]
    [InlineData("former guest", "A", 2000, SaveBundle.NewAccount, 0, true, true)]
    [InlineData("former guest", "A", 2000, SaveBundle.NewAccount, 0, false, false)]
    [InlineData("former guest", "A", 2000, "A", 1000, true, true)]
    [InlineData("former guest", "A", 1000, "A", 2000, true, false)]
    [InlineData("former guest", "A", 2000, "B", 1000, true, false)]
    [InlineData("former guest", "A", 2000, "A", 1000, false, false)]
    public void TheDeviceCopyWinsOnlyWhenItContinuesTheServers(
        string user, string lineage, double time, string serverLineage, double serverTime, bool isOnThisDevice, bool deviceWins)
    {
        var copy = Bundle(user, lineage, time, diamonds: 1);
        // The user name picks the slot: a copy that is not ann's own is offered as the former
        // guest's, with no copy of her own beside it.
        var device = user == "ann" ? new DeviceCopies(copy) : new DeviceCopies(Own: null, FormerGuest: copy);
        _rig.Server.IsOnThisDevice = isOnThisDevice;

        Assert.True(_rig.Manager.LoadSave(device, Bundle("ann", serverLineage, serverTime, diamonds: 2)));
        _rig.Host.Step(3);

        Assert.Equal(deviceWins ? 1 : 2, _rig.Diamonds);
        // When the server's copy wins, the device must store it under another UUID even if both
        // sides had the same one. In the row with 1000.5 and 1000.6 both lineages are A, and the
        // stored copy must no longer be A.
        Assert.Equal(deviceWins, _rig.DeviceCopy.UUID == lineage);
        // A former guest's save that is taken over changes its owner, so this is ann in those rows
        // too.
        Assert.Equal("ann", _rig.DeviceCopy.UserID);
        // Bundle adds this module to both sides, so its absence shows that the new device copy was
        // written from the stores and not copied from the bundle that was loaded.
        Assert.DoesNotContain("r_t_s_retired", _rig.DeviceCopy.Modules.Keys);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("not json")]
    [InlineData("""{"ServerId":"3"}""")]
    [InlineData("""{"save":"AAAA"}""")]
    public void AFailedLoadSavesNothingAndCanBeTriedAgain(string? reply)
    {
        _rig.Server.Replies["getrecord"] = reply;
        _rig.LogIn();
        // After a failed load the stores hold nothing of the player's. A save written now would be
        // an empty one that could later pass for real progress.
        Assert.False(Preferences.HasKey(RTSManager.SAVE_BUNDLE_KEY));

        _rig.Server.Replies.Clear();
        _rig.LogIn();
        // The save is loaded by now, so this third login adds a single 1 to the codes and asks for
        // nothing.
        _rig.LogIn();

        Assert.Equal([1, 10, 12, 1, 10, 11, 1], _rig.Codes);
        Assert.Equal(7, PlayerInfoProxy.GetInstance().ServerId);
    }

    [Theory]
    [InlineData("1.0.0", "{broken", new[] { 1, 10, 12 })]
    [InlineData("99.0.0", "", new[] { 1, 10 })]
    public void ASaveThatCannotBeUsedIsNeverWrittenOver(string version, string wallet, int[] codes)
    {
        var record = new SaveBundle { UserID = "ann", UUID = "A", Version = version, Modules = { ["r_t_s_coin"] = wallet } }.Pack();
        _rig.Server.Records["ann"] = record;

        _rig.LogIn();
        // Logging out is part of the test, so that a write on the way out would also show up as a
        // changed record.
        _rig.LogOut();

        Assert.Equal(codes, _rig.Codes);
        Assert.Equal(record, _rig.Server.Records["ann"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnUnreadableModuleOnTheDeviceGivesWayToTheServersCopyOrANewGameAndIsKeptAside(bool hasRecord)
    {
        _rig.Server.IsOnThisDevice = true;
        if (hasRecord)
        {
            _rig.Server.Records["ann"] = Bundle("ann", "A", 1, diamonds: 5).Pack();
        }

        // Time 2 is later than the server's 1, so this copy would be preferred if its wallet could
        // be read.
        var unreadable = Bundle("ann", "A", 2, diamonds: 6);
        // Cutting the module before packing leaves the bundle itself valid. The load therefore
        // gets past the unpacking and fails at this one module.
        unreadable.Modules["r_t_s_coin"] = unreadable.Modules["r_t_s_coin"]![..^9];
        Preferences.SetString(RTSManager.SAVE_BUNDLE_KEY, unreadable.Pack());

        _rig.LogIn();

        Assert.Equal([1, 10, 11], _rig.Codes);
        Assert.Equal(hasRecord ? 5 : 0, _rig.Diamonds);
        // Time 2 identifies the bundle kept aside as the device's, since the server's has time 1.
        Assert.Equal(2, SaveBundle.Unpack(Preferences.GetString("QV_SAVES_unreadable"), "kept")!.TimeStamp);
    }

    [Fact]
    public void AModuleThatCanBeReadOnlyInPartIsKeptAsideWhole()
    {
        // The list is given as the number 7, which cannot be read as a list, while the name beside
        // it can. The load goes on with the name, and the whole text is kept so that the
        // unreadable part is not lost with the next save.
        const string profile = """{"isKelvoTreeRoot":true,"AfLevelEventList":7,"NickName":"Ann"}""";
        var older = Bundle("ann", "A", 2, diamonds: 6);
        older.Modules["r_t_s_player_info_data"] = profile;
        _rig.Server.Records["ann"] = older.Pack();

        _rig.LogIn();

        Assert.Equal((6, "Ann"), (_rig.Diamonds, PlayerInfoProxy.GetInstance().NickName));
        Assert.Equal(profile, SaveBundle.Unpack(Preferences.GetString("QV_SAVES_unreadable"), "kept")!.Modules["r_t_s_player_info_data"]);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void ANewGuestPlaysOnWhatTheLastGuestLeft_AndNeverAPlatformAccountsSave(bool hadGuest, long diamonds)
    {
        if (hadGuest)
        {
            PlayAs("lost-guest", isGuest: true, diamonds: 2);
        }

        PlayAs("platform-user", isGuest: false, diamonds: 3);
        // With no record on the server, the diamonds of the new guest can come only from this
        // device: 2 from the last guest or 0 from a new game, but not the platform user's 3.
        _rig.Server.Records.Clear();
        _rig.Server.IsOnThisDevice = true;
        _rig.LogIn("new-guest");
        Assert.Equal(diamonds, _rig.Diamonds);

        // The second login shows that the save taken over now belongs to the new guest and is not
        // looked for again as somebody else's.
        _rig.Restart();
        Assert.Equal(diamonds, _rig.Diamonds);
    }

    [Theory]
    [MemberData(nameof(DamageNames))]
    public void ADamagedSaveGivesWayToTheLastGoodCopy_ThenToTheServers(string damage)
    {
        _rig.Server.Records["ann"] = Bundle("ann", "A", 1, diamonds: 1).Pack();
        _rig.LogIn();
        // Two saves are needed: the second moves the first one to the backup, so the file holds 3
        // diamonds and the .bak file 2.
        SaveDiamonds(2);
        SaveDiamonds(3);

        // Uploads fail from here on, so the restored 2 cannot reach the server and its record
        // still has 1 diamond for the last step.
        _rig.Server.Replies["saverecord"] = null;
        _rig.Restart(() => Damages[damage](_rig.SaveFile));
        Assert.Equal(2, _rig.Diamonds);
        Assert.Contains(_rig.Host.Logged, line => line.Text.Contains("restored from its last good copy"));

        // Both paths are worked out before the first action runs. SaveFile expects to find exactly
        // one file and would throw if it were read after the deletion.
        _rig.Restart(() => Array.ForEach([_rig.SaveFile + ".bak", _rig.SaveFile], Damages[damage]));
        Assert.Equal(1, _rig.Diamonds);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PlayThatWasNeverUploadedIsKept_UntilAnotherDeviceSaves(bool isNewAccount)
    {
        if (!isNewAccount)
        {
            _rig.Server.Records["ann"] = Bundle("ann", "A", 1, diamonds: 1).Pack();
        }

        _rig.Server.Replies["saverecord"] = null;
        _rig.LogIn();
        SaveDiamonds(2);
        // Restarting twice shows that loading the local copy and storing it again does not make it
        // lose to the server's older record.
        _rig.Restart();
        _rig.Restart();
        Assert.Equal(2, _rig.Diamonds);

        // A record with the later time 5 stands for a save from another device, and the local 2
        // diamonds must give way to its 9.
        _rig.Restart(() => _rig.Server.Records["ann"] = Bundle("ann", "A", 5, diamonds: 9).Pack());
        Assert.Equal(9, _rig.Diamonds);
    }

    [Theory]
    [InlineData("ann", "Cancel", 2)]
    [InlineData("ann", "Confirm", 0)]
    [InlineData("ann-anew", "Cancel", 2)]
    [InlineData("ann-anew", "Confirm", 0)]
    public void WhoeverASharedServerHasLostMayPlayOnWhatTheirDeviceHas(string account, string answer, long diamonds)
    {
        _rig.Server.IsGuest = true;
        _rig.LogIn("ann");
        SaveDiamonds(2);

        _rig.Restart(() =>
        {
            _rig.Server.Records.Clear();
            _rig.Server.UserID = account;
        });
        // The first login left three codes. After them no load may be reported until the player
        // has answered the dialog, since either answer decides which save is used.
        Assert.DoesNotContain(ArchiveState.Loaded, _rig.Codes.Skip(3));
        _rig.Host.Advance(1);
        _rig.Host.Tap($"UIInfoConfirmView/{answer}");
        _rig.Host.Step(4);

        Assert.Equal((ArchiveState.Loaded, diamonds), (_rig.Codes[^1], _rig.Diamonds));
        // The answer must last: the next login gives the same balance.
        _rig.Restart();
        Assert.Equal(diamonds, _rig.Diamonds);
    }

    [Fact]
    public void ARecordThatArrivesAfterTheLogoutIsIgnored()
    {
        _rig.Server.Records["ann"] = Bundle("ann", "A", 1, diamonds: 500).Pack();
        _rig.Server.HoldsReplies = true;
        _rig.LogIn("ann");
        _rig.LogOut();
        _rig.LogIn("bob");

        // Ann's reply is let go while bob is logged in. One load is reported in total, and bob has
        // 0 diamonds instead of her 500.
        _rig.Server.Release();
        _rig.Host.Step(4);

        Assert.Single(_rig.Codes, ArchiveState.Loaded);
        Assert.Equal(0, _rig.Diamonds);
    }

    private static void Edit(string file, Func<byte[], byte[]> change) => File.WriteAllBytes(file, change(File.ReadAllBytes(file)));

    /// <summary>
    /// The wallet entry 1001 is the one that ArchiveRig.Diamonds reads back. The retired module is
    /// there to be dropped.
    /// </summary>
    private static SaveBundle Bundle(string user, string lineage, double time, long diamonds) => new()
    {
        UserID = user,
        UUID = lineage,
        TimeStamp = time,
        Modules = { ["r_t_s_coin"] = new RTSCoin(true) { Numbers = { [1001] = diamonds } }.ToString(), ["r_t_s_retired"] = "{}" },
    };

    /// <summary>
    /// Returns only after the manager has confirmed the save, because the next user must find it
    /// finished. Saving takes real time, so frames are stepped until the callback has run, for at
    /// most 20 seconds.
    /// </summary>
    private void PlayAs(string user, bool isGuest, long diamonds)
    {
        _rig.Server.IsOnThisDevice = isGuest;
        _rig.LogIn(user);
        _rig.Diamonds = diamonds;
        var isSaved = false;
        _rig.Manager.WhenSaved(() => isSaved = true);
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                _rig.Host.Step();
                return isSaved;
            },
            TimeSpan.FromSeconds(20)));
        _rig.LogOut();
    }

    /// <summary>
    /// The frames let the pump hand the save over and Flush puts it on disk, so each call gives one
    /// finished version of the file.
    /// </summary>
    private void SaveDiamonds(long diamonds)
    {
        _rig.Diamonds = diamonds;
        _rig.Host.Step(3);
        Preferences.Flush();
    }
}
