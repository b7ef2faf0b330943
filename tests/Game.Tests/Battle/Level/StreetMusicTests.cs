/*
 * Checks which music SoundManager reports while levels, a boss and a full-screen window come and
 * go. Each test plays the game forward to a change and compares MusicName; the first also measures
 * how long the boss music lasted.
 */
namespace Game.Tests;

public sealed class StreetMusicTests : LevelTest
{
    private static SoundManager Sounds => SoundManager.GetInstance();

    [Fact]
    public void EachLandHasItsStreet_TheBossInterruptsIt_AndEndsOnTheBar()
    {
        Assert.Equal("street-morning", Sounds.MusicName);
        StandOn(First + 41);

        WinUntil(() => Sounds.MusicName == "boss", "the boss music");
        var start = Time.RealTime;
        Assert.Equal(AreaTypeEnum.Boss, Helper.AreaData!.type);
        WinUntil(() => Sounds.MusicName == "street-harbour", "the street music");

        // The length in bars must lie close to a whole number: 7.08 passes with a rest of 0.08,
        // while 7.5 is half a bar off and fails.
        var bars = (Time.RealTime - start) / SoundLibrary.Find("boss")!.BarSeconds;
        Assert.InRange(bars - Math.Round(bars), -0.05, 0.1);
    }

    [Fact]
    public void AFullScreenWindowIsHome_AndAFeatureKeepsItsOwnMusicUntilItGivesItBack()
    {
        UIManager.GetInstance().OpenSample(nameof(UICastleView));
        Game.Play(1);
        Assert.Equal("home", Sounds.MusicName);

        // The street goes on, but neither its coins nor its jingles reach the player.
        var heard = new List<SoundClip>();
        Mixer.Current.Started.Add(heard.Add);
        UntilNextLevel(winning: true);
        Assert.All(heard, clip => Assert.True(clip.IsBlow, clip.Name));

        Sounds.PlayMusic("minigame");
        UIManager.GetInstance().Close<UICastleView>();
        Game.Play(1);
        Assert.Equal("minigame", Sounds.MusicName);

        // Asking for "bgm" hands the choice back: what plays next is the music of the street, not
        // a piece of that name.
        Sounds.PlayMusic("bgm");
        Game.Play(1);
        Assert.Equal("street-morning", Sounds.MusicName);
    }
}
