/*
 * Checks what the player would hear by standing in for the audio output. The mixer calls Open on
 * this class, which records a Channel for each sound; Channel keeps the last volume and drops to 0
 * on Pause and Dispose, so Audible lists what sounds at the moment. Tests ask SoundManager for
 * sounds, let the host's time run and compare the channels, whose order in the list is the order
 * of opening.
 */
namespace Game.Tests;

public sealed class SoundTests : IDisposable, IAudioOutput
{
    private readonly HeadlessHost _host = new();
    private readonly List<Channel> _channels = [];

    public SoundTests()
    {
        Mixer.Current.Output = this;
        Sounds.Init();
    }

    private static SoundManager Sounds => SoundManager.GetInstance();

    private List<Channel> Audible => _channels.FindAll(channel => channel.Volume > 0);

    public void Dispose() => _host.Dispose();

    public IAudioChannel Open(SoundClip clip, int variation, bool loop, float speed)
    {
        _channels.Add(new Channel(clip.Name, variation));
        return _channels[^1];
    }

    [Fact]
    public void ThePlayersVolumesApply_AndSleepSilencesEverything()
    {
        Preferences.SetFloat("music_volume", 0.5f);
        Preferences.SetFloat("sound_volume", 0.25f);
        // The constructor has already called Init, before these preferences were saved, so it is
        // called again to take them up.
        Sounds.Init();
        Sounds.PlayMusic("bgm");
        Sounds.PlayLoopSound(1, "turntable");
        Assert.Equal([0.5f, 0.25f], Audible.Select(channel => channel.Volume));

        MSG_SYSTEM_MODULE_SLEEP.Post(true);
        // Requested during sleep, this sound must stay silent and is not made up for on waking,
        // while the music and the loop come back.
        Sounds.PlayOneshotSound("lvup");
        _host.Step();
        Assert.Empty(Audible);

        MSG_SYSTEM_MODULE_SLEEP.Post(false);
        _host.Step();
        Assert.Equal(["street-morning", "wheel-spin"], Audible.Select(channel => channel.Name));
    }

    [Fact]
    public void OnlyTheSixNewestCopiesOfALoopAreHeard()
    {
        // The second 7 repeats an id and adds no copy. Seven loops are left, and the six newest,
        // ids 2 to 7, sit at indexes 1 to 6.
        foreach (var id in new[] { 1, 2, 3, 4, 5, 6, 7, 7 })
        {
            Sounds.PlayLoopSound(id, "turntable");
        }

        _host.Step();
        Assert.Equal(_channels[1..7], Audible);

        Sounds.StopLoopSound(7);
        Sounds.StopLoopSound(6, "turntable");
        _host.Step();
        // With 7 and 6 stopped, five loops remain, which fits the limit, so id 1 at index 0 is
        // heard again.
        Assert.Equal(_channels[..5], Audible);
    }

    [Fact]
    public void StepsRiseInTurnAndStartAgainAfterAPause_OtherVariationsNeverRepeat()
    {
        // The coin is asked for twice at the same moment, yet six rounds give six coin channels,
        // so the twin is swallowed. Its variation climbs 0, 1, 2, 3 over the short pauses and
        // falls back to 0 after the pause of 1.
        foreach (var pause in new[] { 0.2, 0.2, 0.2, 1, 0.2, 0.2 })
        {
            Sounds.PlayOneshotSound("coin");
            Sounds.PlayOneshotSound("coin");
            Sounds.PlayOneshotSound("button");
            _host.Advance(pause);
        }

        var clicks = _channels.FindAll(channel => channel.Name == "button");
        Assert.Equal([0, 1, 2, 3, 0, 1], _channels.Except(clicks).Select(channel => channel.Variation));
        // Pairs each click with the next one; neighbours must differ, whatever variations are
        // picked.
        Assert.All(clicks.Zip(clicks.Skip(1)), pair => Assert.NotEqual(pair.First.Variation, pair.Second.Variation));
        _host.Advance(2);
        Assert.Empty(Audible);
    }

    [Fact]
    public void AHeldGrowthButtonRises()
    {
        Sounds.PlayLoopSound(1, "lvup");
        _host.Advance(1.5);
        Sounds.StopLoopSound(1);
        _host.Advance(1);

        // A held loop walks through five variations and then begins again at 0.
        Assert.Equal([0, 1, 2, 3, 4, 0], _channels.Take(6).Select(channel => channel.Variation));
        Assert.Empty(Audible);
    }

    [Fact]
    public void BehindAFullScreenWindowOnlyTheBlowsOfTheStreetAreHeard_AndSoftly()
    {
        Mixer.Current.FieldMuffled = true;
        foreach (var name in new[] { "coin", "battle_win", "stomp" })
        {
            Sounds.PlayOneshotSound(name, isOnField: true);
            Sounds.PlayOneshotSound(name);
        }

        // Six requests open four channels: coin and battle_win from the field are dropped, and
        // stomp from the field plays at a quarter of its volume.
        Assert.Equal(
            [("coin", 1), ("battle_win", 1), ("stomp", 0.25f), ("stomp", 1)],
            _channels.Select(channel => (channel.Name, MathF.Round(channel.Volume, 2))));
    }

    [Fact]
    public void AFullMixDropsChatterToMakeRoomForBlows()
    {
        Sounds.PlayOneshotSound("foe-pop");
        // Fills the mix with exactly as many loud effects as it holds, so the quiet foe-pop has to
        // give up its place to the last of them.
        foreach (var blow in SoundLibrary.All.Where(clip => !clip.IsMusic && clip.Loudness > -20).Take(Mixer.MostEffects))
        {
            Sounds.PlayOneshotSound(blow.Name);
        }

        // The mix is now full of blows, so this quiet sound is turned away instead of pushing one
        // out.
        Sounds.PlayOneshotSound("cork-shot");

        Assert.Equal(Mixer.MostEffects, Mixer.Current.Playing.Count());
        Assert.Empty(Mixer.Current.Playing.Intersect(["foe-pop", "cork-shot"]));
    }

    [Fact]
    public void MusicGivesWayToAJingle_AndTheStreetGoesOnAfterTheBoss()
    {
        Sounds.PlayMusic("bgm");
        var street = _channels[0];
        Sounds.PlayOneshotSound("battle_win");
        _host.Advance(0.2);
        Assert.Equal(0.56, street.Volume, 2);

        Sounds.PlayMusic("boss");
        _host.Advance(10);
        Assert.Equal("boss", Assert.Single(Audible).Name);

        Sounds.PlayMusic("bgm");
        _host.Advance(1);
        // The street comes back on its first channel at full volume, so it was held during the
        // boss music and not started anew.
        Assert.Equal((street, 1), (Assert.Single(Audible), street.Volume));

        Sounds.PlayMusic("home");
        _host.Advance(1);
        var home = Assert.Single(Audible);
        Sounds.PlayMusic("bgm");
        _host.Advance(1);
        Sounds.PlayMusic("home");
        _host.Advance(1);
        Assert.Same(home, Assert.Single(Audible));

        // Asking twice in a row is different from coming back: the street is then heard on another
        // channel than the first.
        Sounds.PlayMusic("bgm");
        Sounds.PlayMusic("bgm");
        _host.Advance(1);
        Assert.NotSame(street, Assert.Single(Audible));
    }

    [Fact]
    public void AStreetPlaysBothTakesAndThenRests()
    {
        Sounds.PlayMusic("bgm");

        // The rest begins after the lengths of both takes together; it still lasts 30 later and is
        // over after 45 more, when take 0 opens again.
        _host.Advance(SoundLibrary.Find("bgm")!.Seconds.Sum() + 30);
        Assert.Empty(Audible);
        _host.Advance(45);

        Assert.Equal([0, 1, 0], _channels.Select(channel => channel.Variation));
        Assert.Equal(1, Assert.Single(Audible).Volume);
    }

    [Fact]
    public void EffectsMakeNoGarbageOnceThePoolsAreFull()
    {
        // The recording output creates a Channel for each sound and would be counted itself, so
        // the device's speakers replace it.
        Mixer.Current.Output = Device.Current.Speakers;
        long Play(int seconds)
        {
            long bytes = 0;
            for (var frame = 0; frame < seconds * 30; frame++)
            {
                // Measures just the call that plays the sound; what the host's step allocates is
                // left out.
                var before = GC.GetAllocatedBytesForCurrentThread();
                Sounds.PlayOneshotSound(frame % 2 == 0 ? "punch-heavy" : "coin", pan: 0.5f);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                _host.Step();
            }

            return bytes;
        }

        // This long first run fills the pools, and its bytes are ignored; the 90 frames after it
        // must allocate nothing.
        Play(seconds: 60);

        Assert.Equal(0, Play(seconds: 3));
    }

    [Theory]
    [InlineData("button", 1)]
    [InlineData("", 0)]
    [InlineData("no-such-sound", 0)]
    public void AClickIsReportedAndPlaysItsButtonsSound(string sound, int played)
    {
        var analytics = new AnalyticsRecorder();
        analytics.Install();
        BISystem.GetInstance().Init();
        SoundButton.Install();

        // The click is reported in all cases, also when the button's sound is unknown and no
        // channel opens.
        Button.AnyClicked!(new Button { Name = "Pay", Sound = sound });

        Assert.Equal((played, "ClickButton button_name=/Pay"), (_channels.Count, $"{Assert.Single(analytics.Events)}"));
    }

    private sealed class Channel(string name, int variation) : IAudioChannel
    {
        public string Name => name;

        public int Variation => variation;

        public float Volume { get; private set; }

        public bool TryPlay(float volume, float pan)
        {
            Volume = volume;
            return true;
        }

        public void Pause() => Volume = 0;

        public void Dispose() => Volume = 0;
    }
}
