namespace Game.Modes.Manor;

/// <summary>The outcome of a challenge on its way through the replay back to the board.</summary>
public sealed record ManorChallenge_PostBattleData(int activityID, long awardCoinNum) : IStorySpoils
{
    public int Currency => GameConstants.CURRENCY_TYPE_MANOR_COIN;

    public (long Attacker, long Defender) Amounts(StoryReport report) => (awardCoinNum, 0);

    public void GoBack() => MSG_GAMESTATE_GOTO_MANOR.Post(new GameManorParameter(activityID, this));
}
