/// <summary>The endless dungeon: layers of waves, with rewards for the day's best.</summary>
public interface IEndlessMode
{
    int RoleCount { get; }

    int GetLayerIDOfLevel(int levelID);

    void TryUpdateCompleted(int layerID, int waves);

    /// <summary>The drop ids of the waves beyond today's best, which then count as collected.</summary>
    IReadOnlyList<int> TryGetDailyReward(int layerID, int waves);

    void ShowMain(bool challengeSuccess);
}
