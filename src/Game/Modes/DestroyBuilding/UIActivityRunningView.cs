/*
 * Overlays a damage fight. Opening lays out the team and the chests, then the damage text is
 * polled from the shared tracker, while chests and track are redrawn on
 * MSG_DESTROY_BUILDING_REFRESH_UI. The exit button goes through Dismiss, which ends with a reset
 * of the tracker.
 */
namespace Game.Modes.DestroyBuilding;

/// <summary>What lies over the fight during a damage run: the total so far, the chests, the team and the way out.</summary>
public sealed class UIActivityRunningView : UIBaseView<UIActivityRunningComponents, UIActivityRunningModel>
{
    private const int RefreshMilliseconds = 100;
    private const float WidestRole = 220;
    private const float TeamWidth = 960;

    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    public override UIModel CreateSample()
    {
        Trial.LoadFromRts();
        return new UIActivityRunningModel(GameConstants.LEVEL_TYPE_DESTROYBUILDING, 0);
    }

    protected override void OnLoadedFunction() => Ui.Exit.Clicked.Add(Dismiss);

    public override void Dismiss()
    {
        MSG_LEVEL_TRY_EXIT.Post();
        CloseSelf();
        UIManager.GetInstance().Open<UIDestroyBuildingView>();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        // Reset comes after the exit message and the change of views, so that whatever they run at
        // once can still read the run's total.
        RocketInstanceAwardCalculate.GetInstance().Reset();
    }

    protected override void OnOpenFunction()
    {
        var team = Trial.UIRoleIDs;
        Ui.Roles.Show(team, (slot, roleID) =>
        {
            // Shares the row's width once the widest size no longer fits: 4 members would get 240
            // and are held to 220, 5 get 192, 9 about 107.
            slot.Root.Width = Math.Min(WidestRole, TeamWidth / team.Count);
            slot.Figure.ShowRole(roleID);
        });
        ShowChests();
        MSG_DESTROY_BUILDING_REFRESH_UI.Listen(OpenScope, ShowChests);
        OpenScope.Every(RefreshMilliseconds, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Damage.Text = Localization.Format("世界BOSS玩法标题10")
            + UIHelper.FormatAmount(RocketInstanceAwardCalculate.GetInstance().totleDamage);

    /// <summary>
    /// Track and chests follow the day's saved best, not the running total, so they do not move
    /// with the damage text.
    /// </summary>
    private void ShowChests()
    {
        Ui.Track.Value = Trial.GetRewordSliderValue();
        Ui.Chests.Show(SkyLineInfo.Today.Chests(), (cell, chest) => cell.Root.Open(chest));
    }
}
