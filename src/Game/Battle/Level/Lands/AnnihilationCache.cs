namespace Game.Battle;

/// <summary>Carries the move to the next land across the level change, and ends the farewell level after its show time.</summary>
public sealed class AnnihilationCache : SingletonObject<AnnihilationCache>
{
    public const float ShowTime = 5;

    public ChangeLandData ChangeLandTaskData { get; set; }

    public bool Gaming { get; private set; }

    public int LevelID { get; private set; }

    /// <summary>The seconds left.</summary>
    public float LastTime { get; private set; }

    public void InitializeGame(int levelId)
    {
        Gaming = true;
        LevelID = levelId;
        LastTime = ShowTime;
    }

    public void ReleaseGame() => Gaming = false;

    public void OnUpdate()
    {
        if (!Gaming)
        {
            return;
        }

        LastTime -= Time.Delta;
        if (LastTime <= 0)
        {
            Gaming = false;
            MSG_LEVEL_JUDGE.Post(LevelID, GameConstants.LEVEL_ARE_JUDGE_SUCCESS, GameConstants.LEVEL_ARE_JUDGE_SUCCESS_REASON_TIMEOUT);
        }
    }
}
