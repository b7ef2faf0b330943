namespace Game.Battle;

/// <summary>A fight that is scored by its damage, so that winning and losing end in the same result window.</summary>
public abstract class EpisodeSettlementScored : EpisodeSettlementCommon
{
    protected override bool PausesOnFail => true;

    protected sealed override void OnEpisodeSuccesss() => GrantRewards();

    protected sealed override void OnEpisodeFail() => GrantRewards();

    protected abstract void GrantRewards();

    /// <summary>Leaves the level although the server could not be asked; the player must not be kept in a finished fight.</summary>
    protected void GiveUp()
    {
        UICommonTools.ShowCommonTips(Localization.Format("level_no_connection"));
        Done();
    }
}
