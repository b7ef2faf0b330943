namespace Game.Events.Fair;

/// <summary>A theme's own chain of levels, which goes on by itself like the main line.</summary>
[Settles(GameConstants.LEVEL_TYPE_ACTIVITY_THEME)]
public sealed class EpisodeSettlementActivityTheme : EpisodeSettlementCommon
{
    protected override void OnEpisodeSuccesss()
    {
        base.OnEpisodeSuccesss();
        BIEventHelper.SendActivityThemeEvent_Common(BIEventEnum.eActivityThemeCommonEventType.PassLevel);
    }

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        if (!Views.IsAtACTIVITY_THEMEMainViewScene())
        {
            ShowDefeatWindow();
        }
    }
}
