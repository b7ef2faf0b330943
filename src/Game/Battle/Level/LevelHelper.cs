namespace Game.Battle;

/// <summary>What the rest of the game may know about the running level and the main line. Ids are -1 until the save is loaded.</summary>
public sealed class LevelHelper : SingletonObject<LevelHelper>, IChangeUser
{
    private LevelInstrument? _instrument;

    public int CurrentEpisodeID => Loaded?.CurrentEpisodeID ?? LevelTableData.None;

    public int CurrentEpisodeIDOfMainType => Loaded?.CurrentEpisodeIDOfMainType ?? LevelTableData.None;

    public int MaxEpisodeIDOfMainType => Loaded?.MAXEpisodeIDOfMainType ?? LevelTableData.None;

    public int CurrentEpisodeMode => GetLevelData().CurrentEpisodeMode;

    public ILevelReminderProxy LevelReminder => Game.Battle.LevelReminder.GetInstance();

    /// <summary>Raised with the rewards when a main-line level has been won for the first time.</summary>
    public Signal FirstCleared { get; } = new();

    /// <summary>The area being played; null between levels.</summary>
    public Area? AreaData { get; set; }

    /// <summary>The index of the area in which the last level was lost; -1 after a win.</summary>
    public int FailedIndex { get; set; } = -1;

    /// <summary>Whether winning the current area wins the level.</summary>
    public bool IsLevelFinality => _instrument?.IsFinality() ?? false;

    /// <summary>The areas of the running level that are fought in.</summary>
    public int CurrentRealAreaCount => _instrument?.GetCountOfRealLevel() ?? 0;

    /// <summary>Which of those areas is being played, from 1. The turn before a boss is no wave of its own.</summary>
    public int CurrentWave => Math.Clamp((AreaData?.index ?? 0) + 1, 1, Math.Max(1, CurrentRealAreaCount));

    /// <summary>"2/5".</summary>
    public string WaveOfAll => $"{CurrentWave}/{CurrentRealAreaCount}";

    /// <summary>Who waits at the end of the running level.</summary>
    public SpriteRow? Boss => _instrument?.ChallengeArea?.FindBoss();

    private LevelData? Loaded => GetLevelData() is { IsLoaded: true } data ? data : null;

    public LevelData GetLevelData() => LevelData.GetInstance();

    /// <summary>Whether a level of this type loops or goes on to its boss; a theme keeps its own answer.</summary>
    public int ModeOf(int levelType) => levelType switch
    {
        GameConstants.LEVEL_TYPE_MAIN => CurrentEpisodeMode,
        GameConstants.LEVEL_TYPE_ACTIVITY_THEME => Battlefield.Theme.CurrentEpisodeMode,
        _ => GameConstants.LEVEL_MODEL_SEQUENCE,
    };

    public void SetInstrument(LevelInstrument? instrument) => _instrument = instrument;

    public void ChangeUser() => FailedIndex = -1;
}
