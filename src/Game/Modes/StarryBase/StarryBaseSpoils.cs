namespace Game.Modes.StarryBase;

/// <summary>Takes a fight to the replay, and the player back to the star map, where its outcome is shown if it is a new one.</summary>
public sealed class StarryBaseSpoils(long won, UIStarryBaseStarStealOrSeizeSuccessModel? outcome) : IStorySpoils
{
    public int Currency => GameConstants.CURRENCY_TYPE_STARRY_BASE_GOLD;

    public static void Replay(StoryReport report, UIStarryBaseStarStealOrSeizeSuccessModel outcome) =>
        MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(report, new StarryBaseSpoils(outcome.income, outcome)));

    public static void Rewatch(StoryReport report, long won) =>
        MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(report, new StarryBaseSpoils(won, null)));

    public (long Attacker, long Defender) Amounts(StoryReport report) => (won, -won);

    public void GoBack() =>
        MSG_GAMESTATE_TRANS_2_STARRY_BASE.Post(new GameStarryBaseParameter(StarryBaseSystem.GetInstance().roomData, outcome));
}
