/*
 * Ties the research store, the tree of gears and the info panel together. Refresh redraws all of
 * them from the store and the selected id, and runs after each selection, start, skip and
 * completion. UpdateFunction polls the clock: it completes the research when time is up and
 * otherwise redraws the countdown when the seconds change. Completion by time and by diamonds both
 * end in ResearchingDone, which turns the gears and opens the result window.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// The research tree, the running research and the chosen study. Research is completed only here, in front of the player.
/// </summary>
public sealed class UIResearchView : UIBaseView<UIResearchComponents>
{
    private const float ChosenGearTop = 620;

    /// <summary>
    /// The seconds last drawn, compared on each update so that the countdown is redrawn only when
    /// they change.
    /// </summary>
    private long _shownSeconds;

    public int SelecteTableID { get; private set; }

    private static ResearchProxy Store => ResearchProxy.GetInstance();

    private static ResearchSystem Research => SystemsManager.GetInstance().Research;

    public override UIModel? CreateSample()
    {
        // Fills the first two rows to their maximum, then starts the first study of the third row
        // with ore to pay for it. Skipping two thirds of the time left, 600 of 900 seconds for
        // instance, leaves the bar partly filled.
        var tree = StudyCacheData.Current;
        foreach (var id in tree.GetIDsByRow(1).Concat(tree.GetIDsByRow(2)))
        {
            Store.AddLevel(id, tree.GetMaxLevel(id));
        }

        var running = tree.GetIDsByRow(3)[0];
        Store.AddLevel(running, 3);
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_ORE, 4180, CurrencyObtainPass.Default);
        Research.Start(running);
        Store.ResearchingFastforward((int)UIResearchHelper.GetLeftTime() * 2 / 3);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Info.Started.Add(() => TurnGears(SelecteTableID));
        Ui.Video.Clicked.Add(OnAdClick);
        Ui.Finish.Buys(OnDiamonClick);
    }

    protected override void OnOpenFunction()
    {
        SelecteTableID = Store.IsResearching() ? Store.GetResearchingID() : StudyCacheData.Current.StudyIDs[0];
        MSG_RESEARCHING_DONE.Listen(OpenScope, _ => Refresh());
        CoinProxy.WhenChanged(CURRENCY_TYPE_ORE, OpenScope, Refresh);
        Refresh();
        // Scrolls so that the selected gear stands 620 below the top: a gear at 1000 gives an
        // offset of 380, one at 500 gives 0.
        Ui.Scroller.Offset = new Vector2(0, Math.Max(0, Ui.Tree.PlaceOf(SelecteTableID).Y - ChosenGearTop));
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void UpdateFunction(float deltaTime)
    {
        if (UIResearchHelper.IsTimeUp)
        {
            ResearchingDone();
        }
        else if (Store.IsResearching() && UIResearchHelper.GetLeftTime() != _shownSeconds)
        {
            ShowCountDown();
        }
    }

    /// <summary>
    /// The gears are shown in the order of StudyIDs, so an id's index there is also its gear's
    /// index. Refresh must have laid them out first, and the id must be in that array.
    /// </summary>
    private UIResearchItem GearOf(int studyID) => Ui.Gears[Array.IndexOf(StudyCacheData.Current.StudyIDs, studyID)].Item;

    private void Refresh()
    {
        Ui.Tree.LayPipes();
        Ui.Gears.Show(StudyCacheData.Current.StudyIDs, ShowGear);
        Ui.Info.RefreshShow(SelecteTableID);
        var running = Store.IsResearching() ? Rows<StudyRow>.Find(Store.GetResearchingID()) : null;
        Ui.WorkStrip.Active = running != null;
        if (running != null)
        {
            Ui.WorkIcon.Show(running.StudyIcon);
            // The store still holds the level reached, so the level being researched is one
            // higher.
            Ui.WorkTitle.Format("研究系统界面文字key05", Localization.Format(running.NameKey), Store.GetLevel(running.ID) + 1);
            Ui.Video.Show(ResearchSystem.AdID, Localization.Format("研究去广告文字", ResearchSystem.AdSeconds / TimeHelper.SecondsPerMinute));
            ShowCountDown();
        }
    }

    private void ShowGear(UIResearchComponents.Gear gear, int studyID) =>
        Ui.Tree.PlaceGear(gear.Root, gear.Item, studyID, studyID == SelecteTableID, () =>
        {
            SelecteTableID = studyID;
            Refresh();
        });

    private void ShowCountDown()
    {
        if (UIResearchHelper.GetNextLevel(Store.GetResearchingID()) is not { } next)
        {
            return;
        }

        _shownSeconds = UIResearchHelper.GetLeftTime();
        // The cast keeps the division from being a whole-number one, and the lower bound of 1
        // avoids dividing by zero. With 30 of 120 seconds left the bar stands at 0.75.
        Ui.WorkBar.Value = Math.Clamp(1 - ((float)_shownSeconds / Math.Max(1, UIResearchHelper.GetDuration(next))), 0, 1);
        Ui.WorkTime.Text = TimeHelper.GeneralTimeFormat_3Parts(_shownSeconds);
        Ui.Finish.Show(CURRENCY_TYPE_DIAMOND, UIResearchHelper.GetCost());
        GearOf(next.StudyID).ShowProgress(Ui.WorkBar.Value);
    }

    private void OnAdClick() => UIVideoPopupModel.Offer(ResearchSystem.AdID, Localization.Format("广告二次确认key03"), OnPlayAdDone);

    private void OnPlayAdDone()
    {
        // Only moves the clock. If that uses up the time, the next update completes the research.
        Store.ResearchingFastforward(ResearchSystem.AdSeconds);
        Refresh();
    }

    private void OnDiamonClick()
    {
        if (Research.PayToFinish())
        {
            ResearchingDone();
        }
    }

    private void ResearchingDone()
    {
        var studyID = Research.Complete();
        // An id without a row means that there is nothing to celebrate, so neither gears nor
        // window follow.
        if (Rows<StudyRow>.Find(studyID) != null)
        {
            TurnGears(studyID);
            UIManager.GetInstance().Open<UIResearchingDoneView>(new UIResearchingDoneModel(studyID));
        }
    }

    private void TurnGears(int studyID)
    {
        // Refreshing first puts the new state on the gears before they move. Parents and sons turn
        // against the study's gear, as meshed gears do.
        Refresh();
        UIManager.GetInstance().PlayOneShot("gears");
        GearOf(studyID).Turn(clockwise: true);
        foreach (var neighbour in StudyCacheData.Current.GetParentOfID(studyID).Concat(StudyCacheData.Current.GetSonOfID(studyID)))
        {
            GearOf(neighbour).Turn(clockwise: false);
        }
    }
}
