/*
 * Runs the game second by second on an ArchiveRig and watches when the save reaches the device and
 * the server. Play adds a diamond each second, so there is always a change to write and the number
 * saved tells how far a copy has come. The tests then hold, fail or refuse replies, or restart and
 * switch accounts, and look at the uploads, the device's copy and what is loaded again.
 */
using Newtonsoft.Json;

namespace Game.Tests;

public sealed class SavePumpTests : IDisposable
{
    private readonly ArchiveRig _rig = ArchiveRig.LoggedIn();

    public void Dispose() => _rig.Dispose();

    [Fact]
    public void UploadsFollowTheLoad_TheCountdown_AndRequests()
    {
        Assert.Equal(["True"], _rig.Server.UploadForces);

        // After 110 seconds only the upload from the load has been sent, and after 125 the next
        // one has, so the countdown ends between the two.
        Play(seconds: 110);
        Assert.Single(_rig.Server.UploadForces);
        Play(seconds: 15);
        Assert.Equal(["True", "False"], _rig.Server.UploadForces);

        _rig.Manager.SaveToServer();
        Play(seconds: 1);
        Assert.Equal(3, _rig.Server.UploadForces.Count);

        var lastSave = _rig.DeviceCopy.TimeStamp;
        // Advances without adding diamonds: as nothing changes, 200 seconds bring neither an
        // upload nor a write.
        _rig.Host.Advance(200);
        Assert.Equal((3, lastSave), (_rig.Server.UploadForces.Count, _rig.DeviceCopy.TimeStamp));
    }

    [Fact]
    public void AnEarlyUploadNeedsASuccessfulOneFirst()
    {
        // The upload that follows the restart fails, so the request after it must not add a third
        // within five seconds.
        _rig.Server.Replies["saverecord"] = null;
        _rig.Restart();

        _rig.Manager.SaveToServer();
        Play(seconds: 5);

        Assert.Equal(["True", "True"], _rig.Server.UploadForces);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ClosingTheWindowKeepsTheLastChange(bool duringUpload)
    {
        _rig.Server.HoldsReplies = duringUpload;
        _rig.Manager.SaveToServer();
        Play(seconds: 3);
        // No frame runs between this change and the quitting, so only the closing itself can write
        // it.
        _rig.Diamonds = 4242;

        Stage.Quit();
        _rig.Server.HoldsReplies = false;
        _rig.Restart();

        Assert.Equal(4242, _rig.Diamonds);
    }

    [Fact]
    public void AFightThatNobodyWatchesIsWrittenNowAndThen_AndWhatThePlayerDoesAtOnce()
    {
        Play(seconds: 10);
        var stamps = new HashSet<double>();
        for (var second = 0; second < 60; second++)
        {
            Play(seconds: 1);
            stamps.Add(_rig.DeviceCopy.TimeStamp);
        }

        // 10 to 15 different stamps in 60 seconds mean one write every 4 to 6 seconds.
        Assert.InRange(stamps.Count, 10, 15);

        Input.Post(new InputEvent(InputKind.PointerDown));
        _rig.Host.Step();
        _rig.Diamonds = 4242;
        _rig.Host.Advance(0.5f);
        Assert.Contains("\"1001\":4242", _rig.DeviceCopy.Modules["r_t_s_coin"]);

        // Ten seconds without input, so that the quick writing after a tap no longer explains the
        // last check. Hiding the window has to write at once, without another frame.
        Play(seconds: 10);
        _rig.Diamonds = 77;
        Stage.SetHidden(true);
        Assert.Contains("\"1001\":77", _rig.DeviceCopy.Modules["r_t_s_coin"]);
    }

    [Fact]
    public void AnUploadThatHangsHoldsUpOnlyTheNextUpload()
    {
        _rig.Server.HoldsReplies = true;
        for (var i = 0; i < 3; i++)
        {
            _rig.Manager.SaveToServer();
            Play(seconds: 1);
        }

        Assert.Contains("\"1001\":3", _rig.DeviceCopy.Modules["r_t_s_coin"]);
        // The upload from the load and the first one held. The later requests wait, while the
        // device's copy has all three diamonds.
        Assert.Equal(2, _rig.Server.UploadForces.Count);

        _rig.Server.Release();
        _rig.Host.Step(3);
        Assert.Equal(Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY), _rig.Server.Records["ann"]);
    }

    [Fact]
    public void AClockThatWentBackDoesNotCostProgress()
    {
        // Saves from now on carry a time an hour behind the one from the load, yet the restart has
        // to choose them.
        ServerTimeManager.Instance.SetServerTime(TimeHelper.GetTimeStamp_UTC() - 3600);
        Play(seconds: 3);

        _rig.Restart();

        Assert.Equal(3, _rig.Diamonds);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void SwitchingAccountsInTheMiddleOfASaveMixesNothingAndLosesNothing(int framesIntoSave, bool loginEndsFirst)
    {
        const string secret = "Ann's own name";
        PlayerInfoProxy.GetInstance().NickName = secret;
        _rig.Server.HoldsReplies = true;
        _rig.Manager.SaveToServer();
        _rig.Host.Step(framesIntoSave);
        // Changed after the save has begun, so it is up to the logout to get this value saved.
        _rig.Diamonds = 99;

        // Decides whether the server already takes the player for bob when Ann's held upload is
        // let go.
        _rig.Server.UserID = loginEndsFirst ? "bob" : "ann";
        _rig.LogOut();
        _rig.Server.Release();
        _rig.LogIn("bob");
        Play(seconds: 2);
        _rig.LogOut();

        var bobs = _rig.Server.Requests.Where(it => it is { User: "bob", Api: "saverecord" }).Select(it => it.Fields["save"]).ToList();
        // One upload follows bob's load and one his logout. Ann's name in either would mean that
        // the two saves got mixed.
        Assert.Equal(2, bobs.Count);
        Assert.All(bobs, save => Assert.DoesNotContain(secret, RTSHelper.DecompressString(save)));
        _rig.LogIn("ann");
        Assert.Equal((secret, 99), (PlayerInfoProxy.GetInstance().NickName, _rig.Diamonds));
    }

    [Fact]
    public void AModuleThatCannotBeWrittenHoldsUpNeitherTheOthersNorTheFrame()
    {
        var brittle = new BrittleStore();
        _rig.Manager.RegisterStorageTable("r_t_s_mail_data", brittle);
        Play(seconds: 1);
        var good = _rig.DeviceCopy.Modules["r_t_s_mail_data"];

        brittle.Fails = true;
        brittle.SetDirty();
        Play(seconds: 2);

        Assert.Equal(good, _rig.DeviceCopy.Modules["r_t_s_mail_data"]);
        Assert.Contains("\"1001\":3", _rig.DeviceCopy.Modules["r_t_s_coin"]);
        Assert.True(brittle.Dirty);
        // One read for the good write and one or two for the failing ones, so the module isn't
        // tried again on every frame.
        Assert.InRange(brittle.Reads, 2, 3);
    }

    [Fact]
    public void ABigNumberThatIsNotANumberIsSavedAsZero()
    {
        Wallet.Data.OperationDatas[GameConstants.CURRENCY_TYPE_GOLD].Number = float.NaN;
        _rig.Host.Step(3);

        _rig.Restart();

        Assert.Equal(0, Wallet.Data.OperationDatas[GameConstants.CURRENCY_TYPE_GOLD].Number);
    }

    [Fact]
    public void AKickedOutLoginSendsNoLastUpload()
    {
        _rig.Server.Replies["saverecord"] = """{"except":true}""";
        _rig.Manager.SaveToServer();
        Play(seconds: 2);

        _rig.LogOut();

        // The upload from the load and the one that was turned down. The logout adds none.
        Assert.Equal(2, _rig.Server.UploadForces.Count);
        Assert.Contains(_rig.Host.Logged, line => line.Text.StartsWith("save error"));
    }

    private void Play(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            // Changed before the time advances, so the frames of that second already see it.
            _rig.Diamonds++;
            _rig.Host.Advance(1);
        }
    }

    private sealed class BrittleStore() : ArchivesModelBase(isRoot: true), IStorage
    {
        public bool Fails { get; set; }

        public int Reads { get; private set; }

        /// <summary>
        /// Counts every read, also one that throws. The comparison with 0 is there only to fit the
        /// counting into the expression.
        /// </summary>
        [JsonProperty]
        public int Value => ++Reads > 0 && Fails ? throw new InvalidOperationException() : 0;

        /// <summary>
        /// Leads a read by name to the same getter, so it is counted and can fail too.
        /// </summary>
        public override object? ValueOf(string member) => member == nameof(Value) ? Value : base.ValueOf(member);

        public ArchivesModelBase GetArchivesModelBase() => this;

        public void Initialized() { }

        public void OnDeserialization(string data) { }

        public void OnFinished() { }

        public void OnFinishedAfter() { }
    }
}
