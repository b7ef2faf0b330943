/*
 * Shows the pond on which the pager stands; the model only says where it starts. A turn of the
 * pager calls ShowPond, which fills in the fish, bait and travel time and ends with
 * ShowConditions, and that last part alone is repeated every second. The button runs CheckTackle,
 * which may ask first, and then Go, which starts the trip.
 */
namespace Game.Modes.Fishing;

/// <summary>One pond: its fish with the player's records, its bait, what opens it and, from home, the way there.</summary>
public sealed class UIFishPondView : UIBaseView<UIFishPondComponents, UIFishPondModel>
{
    private const TaskModuleEnum Module = TaskModuleEnum.FishPondUnlockedTask;

    protected override UIFishPondModel DefaultModel => new(Ponds.Current);

    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Pager.Turned.Add(ShowPond);
        Ui.Go.Clicked.Add(CheckTackle);
    }

    protected override void OnOpenFunction()
    {
        Ui.Pager.StartAt(Model.Pond);

        // The boat may go on fishing behind the screen.
        OpenScope.EverySecond(ShowConditions);
    }

    protected override void RefreshLocalizationFunction() => Ui.Pager.Refresh();

    private void ShowPond()
    {
        var pond = Ui.Pager.Pond;
        // Puts out the dot on the chart, now that the pond was looked at.
        Ponds.Unseen.Remove(pond.ID);
        ShowFishes(pond);
        Ui.Baits.Show(FishBaitTableData.Of(pond.ID), (cell, bait) =>
        {
            cell.Root.Show(bait.Look);
            cell.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIFishBaitTipsView>(new UIFishBaitTipsModel(bait)));
        });
        Ui.Travel.Text = FishProxy.DescribeTravel(pond);
        ShowConditions();
    }

    /// <summary>
    /// Repeated because tasks can be finished meanwhile. The button appears only at home and works
    /// only for an open pond.
    /// </summary>
    private void ShowConditions()
    {
        var (pond, isOpen) = (Ui.Pager.Pond, Ui.Pager.IsUnlocked);
        Ui.Conditions.Active = !isOpen;
        Ui.Earlier.Active = !Ponds.IsUnlocked(pond.PreviousLevelID);
        Ui.Tasks.Show(pond.FishPondUnlockIDs, (line, task) =>
            line.Root.ShowTask(task, Module, AllTaskProxy.GetInstance().GetTaskStatus(Module, task) != TaskStatusEnum.Processing));
        (Ui.Go.Active, Ui.Go.Interactable) = (FishProxy.GetInstance().InHome, isOpen);
        Ui.Go.Key = isOpen ? "前往渔坑按钮文字" : "暂未解锁按钮文字";
    }

    // Kings come first, and the last of them before the others.
    private void ShowFishes(FishingLevelConfig pond)
    {
        var ids = FishingConstant.FishingBagGroups.SelectMany(group => pond.AutoPlayFishes[group]);
        // A fish never caught has no record and counts as no king. If B and D of A, B, C, D are
        // kings, the order is D, B, A, C.
        var records = ids.Select(id => (ID: id, Best: Ponds.GetRecord(pond.ID, id))).ToLookup(fish => fish.Best?.IsKing == true);
        Ui.Fishes.Show([.. records[true].Reverse(), .. records[false]], (cell, fish) =>
        {
            // Without a record, a plain fish of that ID is shown, and locked.
            cell.Root.Show((fish.Best ?? new CaughtFish(fish.ID)).Look);
            cell.Root.IsLocked = fish.Best == null;
        });
    }

    private void CheckTackle()
    {
        var pond = Ui.Pager.Pond;
        // Finds only the first piece below the pond's demand: quality 2 where 3 is needed asks, 3
        // goes straight on. The question warns but does not forbid.
        if (TackleEntity.All.FirstOrDefault(piece => piece.Table.Quality < pond.GetCondition(piece.Type)) is not { } weak)
        {
            Go();
            return;
        }

        var question = Localization.Format("渔具提示key1", weak.Table.Name, pond.GetCondition(weak.Type));
        UIInfoConfirmView.Ask("通用key提示", question, Go, confirmKey: "通用key确定");
    }

    private void Go()
    {
        CloseSelf();
        // Only a start that succeeds is reported.
        if (FishProxy.GetInstance().Start(Ui.Pager.Pond))
        {
            BIEventHelper.SendEnterFishPond(Ponds.CurrentFishPondID, BIEventEnum.eEnterFishPondType.FromSwitchFishPond);
        }
    }
}
