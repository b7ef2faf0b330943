namespace Game.Battle;

/// <summary>Chooses the main level's music: the land's street, the boss while he stands, and home behind a full-screen window.</summary>
public sealed class StreetMusic : SingletonObject<StreetMusic>
{
    /// <summary>What a feature asks for to give the music back.</summary>
    private const string AnyStreet = "bgm";

    private const string Boss = "boss";
    private const string Home = "home";

    // A little more than a frame, so that no bar line slips through.
    private const float OnTheBarSeconds = 0.08f;

    private string _street = AnyStreet;
    private string _chosen = AnyStreet;
    private bool _bossStands;

    private static SoundManager Sounds => SoundManager.GetInstance();

    private string Wanted => Mixer.Current.FieldMuffled ? Home : _bossStands ? Boss : _street;

    [GameStep(GamePhase.Start, 20)]
    private void Listen() => MSG_LEVEL_STAGE_UPDATE.Listen(SingletonManager.GameScope, OnStage);

    [GameStep(GamePhase.LevelEntered, 16)]
    private void Begin()
    {
        _bossStands = false;
        FollowLand();
        Sounds.PlayMusic(_chosen = _street);
    }

    [GameStep(GamePhase.LevelFrame, 20)]
    private void Update()
    {
        var playing = Sounds.MusicName;
        var isAFeaturesOwn = playing != _chosen && playing != AnyStreet;
        var endsItsBar = playing == Boss && Wanted == _street && Sounds.MusicSecondsIntoBar > OnTheBarSeconds;
        if (playing != Wanted && !isAFeaturesOwn && !endsItsBar)
        {
            Sounds.PlayMusic(_chosen = Wanted);
        }
    }

    private void OnStage(int levelID, int stage)
    {
        _bossStands = stage < GameConstants.LEVEL_ARE_STAGE_FINISH && LevelHelper.GetInstance().AreaData is { type: AreaTypeEnum.Boss };
        FollowLand();
    }

    private void FollowLand()
    {
        var land = LevelCatalogue.Lands.GetMainLandIDByLevelID(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        _street = TableDatas.TryGetRow("worldmap", land, out var row) && row.Text("Music") is { Length: > 0 } music ? music : _street;
    }
}
