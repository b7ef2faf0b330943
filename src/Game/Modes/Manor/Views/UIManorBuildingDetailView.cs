/*
 * Shows one building's output, guard slots and milestones, and raises its level on request. Every
 * value is read from the building again on each refresh. Changes to the guards go through
 * MSG_MANOR_RESOURCE_OUTPUT_CHANGED, which this view listens to while open, so adding or removing
 * a guard redraws it without a direct call. A successful upgrade closes the view instead.
 */
namespace Game.Modes.Manor;

/// <summary>A building with its output, guards and milestones; it can be raised while the piece stands before it.</summary>
public sealed class UIManorBuildingDetailView : UIBaseView<UIManorBuildingDetailComponents, UIManorSquareModel>
{
    private RTSManorItem Building => Model.Square;

    public override UIModel CreateSample() => ManorSample.Square(ManorItemLogicType.Building);

    protected override void OnLoadedFunction() => Ui.Upgrade.Clicked.Add(Upgrade);

    protected override void OnOpenFunction() => MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        var (level, grade, isTop) = (Building.GetLevel(), Building.Grade(), ManorHelper.IsBuildingMaxLevel(Building));
        var group = Rows<CollectionGroupTableData>.Get(Building.CollectionID);
        Ui.House.Figure = Building.Look().BuildingIcon;
        Ui.Heading.Text = $"{Localization.Format(Building.Look().BuildingNameKey)} {Localization.Format("通用keyLv", level)}";
        Ui.Sign.Show(group.Icon);
        Ui.Group.Format("庄园所属星座key01", group.Name);
        UIHelper.SetCoinIcon(Ui.Coin, grade.OutputID);
        // This is the helper's figure for the building itself, while Now and Next come from the
        // grade's table by level alone.
        Ui.Output.Text = UIHelper.FormatAmount(grade.OutputID, ManorHelper.TryGetArriveOutput(Building).Amount);
        Ui.Now.Text = UIHelper.FormatAmount(grade.OutputID, grade.GetArriveOutput(level));
        // Also worked out at the top level, where the arrow and the next level are hidden.
        Ui.Next.Text = UIHelper.FormatAmount(grade.OutputID, grade.GetArriveOutput(level + 1));
        Ui.Arrow.Active = Ui.NextLevel.Active = !isTop;
        var guard = UIHelper.FormatPercent(ManorHelper.GetBuildingGuardTotalValue(Building), "F1");
        Ui.GuardValue.Text = $"{Localization.Format("庄园界面文字key08")} +{guard}";
        // One slot for each unlock level in the list; its place in the list is the guard's index.
        Ui.Guards.Show([.. ManorHelper.GuardItemUnlockLevelList.Index()], (slot, place) => ShowGuard(slot, place.Index, place.Item));
        Ui.Milestones.Show(Rows<ManorStageTableItem>.All, ShowMilestone);
        Ui.Upgrade.Active = !isTop && ManorProxy.CurrentStorageHelper.CanActOn(Building);
        // The hint takes the button's place when the building could still rise but the piece
        // cannot act on it now. At the top level both are hidden.
        Ui.Hint.Active = !isTop && !Ui.Upgrade.Active;
        UIHelper.SetPrice(Ui.Cost, GameConstants.CURRENCY_TYPE_MANOR_COIN, grade.GetUpgradeCost(level));
    }

    /// <summary>
    /// Guards fill the slots from the front: with one guard, slot 0 is manned and slot 1 shows a
    /// plus if the level has opened it. A slot that unlocks at level 10 is closed at level 9 and
    /// open at 10.
    /// </summary>
    private void ShowGuard(UIManorBuildingDetailComponents.Guard slot, int index, int unlockLevel)
    {
        var (guards, isOpen) = (Building.GetRoles(), Building.GetLevel() >= unlockLevel);
        var isManned = index < guards.Count;
        (slot.Root.Name, slot.Root.Interactable) = ($"Guard{index}", isOpen);
        (slot.Lock.Active, slot.Plus.Active, slot.Hero.Active) = (!isOpen, isOpen && !isManned, isManned);
        slot.Needs.Format("通用keyLv解锁", unlockLevel);
        if (!isManned)
        {
            // Hands on the same model, so the guard is stationed in this very building.
            slot.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIManorBuildingChooseGuardView>(Model));
            return;
        }

        slot.Hero.ShowRole(guards[index]);
        slot.Root.Clicked.Set(() =>
        {
            Building.RemoveRoleAtIndex(index);
            // Redraws this view, so the slots and the indexes their handlers hold match the
            // changed list of guards.
            MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Post();
        });
    }

    /// <summary>
    /// A milestone counts from its own level on, so one for level 10 lights up at 10. The type
    /// picks the words for the bonus on arrival or for the other one.
    /// </summary>
    private void ShowMilestone(UIManorBuildingDetailComponents.Milestone line, ManorStageTableItem bonus)
    {
        var isReached = Building.GetLevel() >= bonus.LevelNumber;
        var key = bonus.Type == ManorStageTableItem.Type_Arrive ? "庄园界面文字key12" : "庄园界面文字key11";
        line.Mark.Show(isReached ? "icon-star" : "icon-star-off");
        line.Text.Text = $"{Localization.Format(key, bonus.LevelNumber)} +{UIHelper.FormatPercent(bonus.Value, "F0")}";
        line.Text.Color = Theme.ColorOf(isReached ? "text-up" : "text-sub");
    }

    private void Upgrade()
    {
        if (ManorHelper.TryUpgrade(Building))
        {
            CloseSelf();
            return;
        }

        // Reached only when the helper refused the upgrade; the view stays open.
        UICommonTools.ShowTips("庄园界面文字key29");
    }
}
