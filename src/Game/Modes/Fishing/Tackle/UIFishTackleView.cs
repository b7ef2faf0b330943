/*
 * Lets the player level up, reforge and break through one piece of tackle. The model keeps the
 * piece's type and the current tab; a tab switch updates that index and then redraws.
 * RefreshLocalizationFunction fills all three tabs from the piece, whichever is in front, and uses
 * the index to decide which panel and buttons are active. The buttons act on the piece first and
 * pass the outcome to Celebrate, which redraws only on success.
 */
using static Game.Config.GameConstants;
using static Game.Modes.Fishing.UIFishTackleModel;

namespace Game.Modes.Fishing;

/// <summary>One piece of tackle, on three tabs: its levels, its reforged bonuses and its next tier.</summary>
public sealed class UIFishTackleView : UIBaseView<UIFishTackleComponents, UIFishTackleModel>
{
    protected override UIFishTackleModel DefaultModel => new(TackleType.Rod);

    private TackleEntity Piece => Model.Entity;

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(OnTabSwitched);
        Ui.Upgrade.Clicked.Add(OnClickUpgrade);
        Ui.Reforge.Clicked.Add(() => Celebrate(Piece.Reforge(), "hammer"));
        Ui.Replace.Clicked.Add(() => Celebrate(Piece.ReplaceReforge(), "upgrade"));
        Ui.Break.Clicked.Add(() => Celebrate(Piece.BreakThrough(), "promote"));
    }

    protected override void OnOpenFunction() => Ui.Tabs.Select(Model.CurrentTabIndex);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Item.SetData(Piece);
        Ui.BreakDot.ActiveValue = Piece.CanBreakThrough;
        var tab = Model.CurrentTabIndex;
        (Ui.Strengthen.Active, Ui.Rolls.Active, Ui.Breakthrough.Active) =
            (tab == StrengthenTab, tab == ReforgeTab, tab == BreakthroughTab);
        ShowStrengthen();
        ShowReforges();
        ShowBreakthrough();
    }

    // A piece that is not good enough to be reforged stays on its tab.
    private void OnTabSwitched(int tab)
    {
        // The refused tab is not written to the model, so selecting CurrentTabIndex puts the tab
        // bar back where it was.
        if (tab == ReforgeTab && !Piece.IsReforgeOpen)
        {
            UICommonTools.ShowTips(
                "钓鱼洗练未解锁", FishBaseConfig.Int(FishParameter.ReforgeUnlock), FishBaseConfig.Int(FishParameter.ReforgeUnlock, 2));
            Ui.Tabs.Select(Model.CurrentTabIndex);
            return;
        }

        Model.CurrentTabIndex = tab;
        RefreshLocalizationFunction();
    }

    private void ShowStrengthen()
    {
        // Three cases follow from this. Below full level the button upgrades for a price; at full
        // level with a next tier it reads fish_break and has no price; at full level without one
        // it is hidden.
        var isLast = Piece.IsFullLevel && Piece.Table.Next == null;
        Ui.Lines.Show(Piece.GetFormatedProperties(), (line, property) => line.Root.Show(property));
        (Ui.FullLevel.Active, Ui.FullLevel.Key) = (Piece.IsFullLevel, isLast ? "渔具界面文字key22" : "fish_full_level");
        Ui.Upgrade.Active = Model.CurrentTabIndex == StrengthenTab && !isLast;
        Ui.Upgrade.Key = Piece.IsFullLevel ? "fish_break" : "fish_upgrade";
        if (Piece.IsFullLevel)
        {
            Ui.Upgrade.ShowText("");
        }
        else
        {
            Ui.Upgrade.Show(CURRENCY_TYPE_FISH_PEARL, Piece.Table.GetUpgradePrice(Piece.Level));
        }
    }

    /// <summary>
    /// The two empty notes are set before the buttons, because Replace reads NoneRolled.Active:
    /// with no pending reforges the note shows and Replace can't be tapped.
    /// </summary>
    private void ShowReforges()
    {
        var isOpen = Model.CurrentTabIndex == ReforgeTab;
        Ui.Kept.Show(Piece.EffectiveReforges, (line, bonus) => line.Root.Show(bonus));
        Ui.Rolled.Show(Piece.PendingReforges, (line, bonus) => line.Root.Show(bonus));
        (Ui.NoneKept.Active, Ui.NoneRolled.Active) = (Piece.EffectiveReforges.Count == 0, Piece.PendingReforges.Count == 0);
        (Ui.Reforge.Active, Ui.Replace.Active, Ui.Replace.Interactable) = (isOpen, isOpen, !Ui.NoneRolled.Active);
        Ui.Reforge.Show(CURRENCY_TYPE_FISH_PEARL, Piece.Table.GrindingPrice);
    }

    private void ShowBreakthrough()
    {
        var tier = Piece.Table;
        Ui.NextLines.Show(Piece.GetBreakthroughProperties(), (line, property) => line.Root.Show(property));
        // Tasks are listed only at full level. Below it the empty list clears the rows, and the
        // hint explains with its other key.
        Ui.Tasks.Show(Piece.IsFullLevel ? tier.Tasks : [], (line, task) => line.Root.ShowTask(
            task, TaskModuleEnum.FishTackleTask, TaskSystem.GetInstance().TaskCheckFunction.Check(task, TaskModuleEnum.FishTackleTask)));
        Ui.Hint.Active = !Piece.IsFullLevel || tier.Next == null;
        Ui.Hint.Key = Piece.IsFullLevel ? "渔具界面文字key22" : "渔具界面文字key15";
        (Ui.Break.Active, Ui.Break.Interactable) = (Model.CurrentTabIndex == BreakthroughTab && tier.Next != null, Piece.CanBreakThrough);
        Ui.Break.Show(CURRENCY_TYPE_FISH_PEARL, tier.BreakCost);
    }

    private void OnClickUpgrade()
    {
        // At full level there is nothing left to buy here, so the same button leads to the
        // breakthrough tab instead.
        if (Piece.IsFullLevel)
        {
            Ui.Tabs.Select(BreakthroughTab);
        }
        else if (Piece.Upgrade())
        {
            Celebrate(isDone: true, "upgrade");
            // The rows shine after Celebrate, which has just refilled them with the new values.
            foreach (var line in Ui.Lines)
            {
                line.Root.Shine();
            }
        }
    }

    private void Celebrate(bool isDone, string sound)
    {
        if (isDone)
        {
            RefreshLocalizationFunction();
            Ui.Item.Celebrate();
            SoundManager.GetInstance().PlayOneshotSound(sound);
        }
    }
}
