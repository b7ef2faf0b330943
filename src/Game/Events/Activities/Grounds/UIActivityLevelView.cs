namespace Game.Events.Activities;

/// <summary>The hero during an activity's level. A run that is given up costs its ticket.</summary>
public sealed class UIActivityLevelView : UITeamRunningView
{
    protected override IReadOnlyList<int> Team => [RoleProxy.GetInstance().CurrentRoleID];

    protected override bool AsksBeforeLeaving => true;

    protected override bool IsSolo => true;

    protected override void GiveUp() => MSG_LEVEL_TRY_EXIT.Post();
}
