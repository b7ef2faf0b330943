namespace Game.Modes.Manor;

/// <summary>The outcome of a challenge on its way through the replay back to the board.</summary>
/// <param name="activityID">The period to return to.</param>
/// <param name="manorItemCoord">The rival's square, from which the coins fly.</param>
/// <param name="awardCoinType">The currency of the stake.</param>
/// <param name="awardCoinNum">What the player has won.</param>
/// <param name="callback">Ends the turn that led to the fight, if one did.</param>
public sealed record ManorChallenge_PostBattleData(
    int activityID, (int X, int Y) manorItemCoord, int awardCoinType, long awardCoinNum, Action? callback) : IStorySpoils
{
    int IStorySpoils.Currency => awardCoinType;

    public ((string Amount, bool IsGain) Attacker, (string Amount, bool IsGain) Defender) Stakes(StoryReport report) =>
        (Stake(awardCoinNum), Stake(-awardCoinNum));

    public void GoBack() => MSG_GAMESTATE_GOTO_MANOR.Post(new GameManorParameter(activityID, this));

    private static (string Amount, bool IsGain) Stake(long amount) => ($"{amount:+0;-0;0}", amount > 0);
}
