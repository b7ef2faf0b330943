/*
 * Overlays a damage run with figures, chests and a running total. Team, chests and track are drawn
 * once from the model at opening, while the damage is read again from RocketInstanceAwardCalculate
 * on a timer. Leaving by the Exit button goes through Dismiss, which ends the level and returns to
 * the building and map views.
 */
using Game.Modes.DestroyBuilding;

namespace Game.Events.Activities;

/// <summary>What lies over the fight during a damage run: the total so far, the chests, the team and the way out.</summary>
public sealed class UIActivityRunningView : UIBaseView<UIActivityRunningComponents, UIActivityRunningModel>
{
    private const int RefreshMilliseconds = 100;
    private const float WidestRole = 220;
    private const float TeamWidth = 960;

    public override UIModel CreateSample() => new UIActivityRunningModel(GameConstants.LEVEL_TYPE_DESTROYBUILDING, 0)
    {
        RoleIDs = [.. Rows<ActivityInfo>.All.Take(3).Select(info => info.Mascot)],
        Chests = [.. Rows<BonusInfo>.All.Take(ActivityConfig.BonusSlots)
            .Select(bonus => ((OperationData)bonus.creditNum, bonus.rewardIds[0], false))],
        Progress = 0.4f,
    };

    protected override void OnLoadedFunction() => Ui.Exit.Clicked.Add(Dismiss);

    /// <summary>
    /// The view closes before the damage total is reset, so its label has no further use for the
    /// number. The map is opened last, after the building view.
    /// </summary>
    public override void Dismiss()
    {
        MSG_LEVEL_TRY_EXIT.Post();
        CloseSelf();
        RocketInstanceAwardCalculate.GetInstance().Reset();
        UIManager.GetInstance().Open<UIDestroyBuildingView>();
        UIManager.GetInstance().Open<UIBigMapView>();
    }

    protected override void OnOpenFunction()
    {
        Ui.Track.Value = Model.Progress;
        Ui.Roles.Show(Model.RoleIDs, (slot, roleID) =>
        {
            // Up to four roles get the full 220; five share the width at 960 / 5 = 192 each. An
            // empty team draws no slot, so nothing is divided by zero.
            slot.Root.Width = Math.Min(WidestRole, TeamWidth / Model.RoleIDs.Count);
            slot.Figure.ShowRole(roleID);
        });
        Ui.Chests.Show(Model.Chests, (slot, chest) =>
        {
            slot.Card.Show(DropSystem.GetInstance().GetPossibleDrop(chest.DropID).Items[0]);
            slot.Card.IsClaimed = chest.IsClaimed;
            slot.Goal.Text = UIHelper.FormatAmount(chest.Damage);
        });
        // The total is polled, so the text follows it within about a tenth of a second.
        OpenScope.Every(RefreshMilliseconds, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Damage.Text = Localization.Format("世界BOSS玩法标题10")
            + UIHelper.FormatAmount(RocketInstanceAwardCalculate.GetInstance().totleDamage);
}
