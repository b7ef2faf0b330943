/// <summary>The dungeon hub: keys, rewards and the choice of a level. Level numbers count from 1 within a level type.</summary>
public interface IDungeonMode
{
    int GetMaxCompletedLevel(int levelType);

    int GetMaxLevelNumber(int levelType);

    int GetLevelNumberOfLevelID(int levelID);

    /// <summary>What a gold dungeon pays for a boss that is beaten completely.</summary>
    OperationData GetBaseReward(int levelID);

    /// <summary>Uses the key, grants the rewards and unlocks what a fought run has earned.</summary>
    void SettlementResult(LevelTableData level, bool isWon);

    void ShowChooser(int levelType, int levelNumber);
}
