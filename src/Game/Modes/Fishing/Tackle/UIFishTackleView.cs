using static Game.Config.GameConstants;

namespace Game.Modes.Fishing;

/// <summary>One piece of tackle, on three tabs: its levels, its reforged bonuses and its next tier.</summary>
public sealed class UIFishTackleView : UIBaseView<UIFishTackleComponents, UIFishTackleModel>
{
    private const int UpgradeTab = 0;
    private const int ReforgeTab = 1;
    private const int BreakTab = 2;

    protected override UIFishTackleModel DefaultModel => new(TackleType.Rod);

    private TackleEntity Piece => Model.Entity;

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(_ => RefreshLocalizationFunction());
        Ui.Upgrade.Clicked.Add(() => Celebrate(Piece.Upgrade(), "upgrade"));
        Ui.Reforge.Clicked.Add(() => Celebrate(Piece.Reforge(), "hammer"));
        Ui.Replace.Clicked.Add(() => Celebrate(Piece.ReplaceReforge(), "upgrade"));
        Ui.Break.Clicked.Add(() => Celebrate(Piece.BreakThrough(), "promote"));
    }

    protected override void OnOpenFunction()
    {
        SelectNextStep();
        BIEventHelper.SendFishTackle(FishGearStep.Opened, Piece.Type);
    }

    protected override void RefreshLocalizationFunction()
    {
        var (tier, tab) = (Piece.Table, Ui.Tabs.Selected);
        Ui.Picture.Show(tier.Icon);
        Ui.PieceName.Text = tier.Name;
        Ui.Level.Format("渔具界面文字key06", tier.Quality, $"{Piece.Level}/{tier.MaxLevel}");
        Ui.BreakDot.ActiveValue = Piece.CanBreakThrough;
        (Ui.Upgrade.Active, Ui.Break.Active) = (tab == UpgradeTab && !Piece.IsFullLevel, tab == BreakTab && tier.Next != null);
        Ui.Rolls.Active = Ui.Reforge.Active = Ui.Replace.Active = tab == ReforgeTab && Piece.IsReforgeOpen;
        Ui.Values.Active = !Ui.Rolls.Active;
        Ui.Upgrade.Show(CURRENCY_TYPE_FISH_PEARL, tier.GetUpgradePrice(Piece.Level));
        Ui.Break.Interactable = Piece.IsReadyToBreakThrough;
        Ui.Break.Show(CURRENCY_TYPE_FISH_PEARL, tier.BreakCost);
        UIHelper.SetText(Ui.Hint, HintOf(tab));
        ShowValues(tab);
        ShowRolls();
    }

    private string HintOf(int tab) => tab switch
    {
        ReforgeTab when !Piece.IsReforgeOpen => Localization.Format("钓鱼洗练未解锁",
            FishBaseConfig.Int(FishParameter.ReforgeUnlock), FishBaseConfig.Int(FishParameter.ReforgeUnlock, 2)),
        not ReforgeTab when Piece.IsFullLevel && Piece.Table.Next == null => Localization.Format("渔具界面文字key22"),
        UpgradeTab when Piece.IsFullLevel => Localization.Format("渔具界面文字key12"),
        BreakTab when !Piece.IsFullLevel => Localization.Format("渔具界面文字key15"),
        _ => "",
    };

    private void ShowValues(int tab)
    {
        var tier = Piece.Table;
        var next = Piece.IsFullLevel ? tier.Next?.BonusesAt(1) : tab == UpgradeTab ? tier.BonusesAt(Piece.Level + 1) : null;
        Ui.Lines.Show(tier.BonusesAt(Piece.Level), (line, bonus) =>
            line.Root.Show(bonus.Name, bonus.Text, next?.Where(each => each.Key == bonus.Key).Select(each => each.Text).FirstOrDefault()));
        Ui.Tasks.Show(tab == BreakTab ? tier.Tasks : [], (line, task) => line.Root.ShowTask(
            task, TaskModuleEnum.FishTackleTask, TaskSystem.GetInstance().TaskCheckFunction.Check(task, TaskModuleEnum.FishTackleTask)));
    }

    private void ShowRolls()
    {
        Ui.Kept.Show(Piece.EffectiveReforges, (line, bonus) => line.Root.Show(bonus));
        Ui.Rolled.Show(Piece.PendingReforges, (line, bonus) => line.Root.Show(bonus));
        (Ui.NoneKept.Active, Ui.NoneRolled.Active) = (Piece.EffectiveReforges.Count == 0, Piece.PendingReforges.Count == 0);
        Ui.Replace.Interactable = !Ui.NoneRolled.Active;
        Ui.Reforge.Show(CURRENCY_TYPE_FISH_PEARL, Piece.Table.GrindingPrice);
    }

    private void SelectNextStep() => Ui.Tabs.Select(Piece.IsFullLevel && Piece.Table.Next != null ? BreakTab : UpgradeTab);

    private void Celebrate(bool isDone, string sound)
    {
        if (!isDone)
        {
            return;
        }

        if (Ui.Tabs.Selected != ReforgeTab)
        {
            SelectNextStep();
        }

        RefreshLocalizationFunction();
        Ui.Picture.Bump();
        Ui.Glint.Play();
        SoundManager.GetInstance().PlayOneshotSound(sound);
    }
}
