using ResultType = Game.Modes.StarryBase.UIStarryBaseStarStealOrSeizeSuccessModel.Type;

namespace Game.Modes.StarryBase;

/// <summary>The outcome of a fight, paid already, on its way through the replay back to the star map, where it is shown.</summary>
/// <param name="type">Null for a fight that was only watched again.</param>
/// <param name="incomeString_thisTime">What the deed has brought.</param>
/// <param name="incomeString_origionStar">What the star that was left for the seized one has paid.</param>
public sealed record StarryBaseStealOrSeize_PostBattleData(
    ResultType? type, string incomeString_thisTime, string incomeString_origionStar, StoryReport storyReport) : IStorySpoils
{
    int IStorySpoils.Currency => GameConstants.CURRENCY_TYPE_STARRY_BASE_GOLD;

    public ((string Amount, bool IsGain) Attacker, (string Amount, bool IsGain) Defender) Stakes(StoryReport report) =>
        (($"+{report.ScoreChange1}", true), ($"{report.ScoreChange2}", false));

    public void GoBack() => UIManager.GetInstance().Open<UICutSceneView>(new UICutSceneModel(() =>
        MSG_GAMESTATE_TRANS_2_STARRY_BASE.Post(new GameStarryBaseParameter(StarryBaseSystem.GetInstance().roomData, this))));
}
