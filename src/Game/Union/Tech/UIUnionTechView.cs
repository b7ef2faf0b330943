/*
 * Shows the research tree, the chosen tech and the running research, and completes the research
 * once its time is up. Opening picks the running tech, or else the first, and listens for starts,
 * completions and coin changes within the open scope; each of them redraws everything, while the
 * tick every second redraws only the running work. UpdateFunction polls the store, whose
 * completion posts the message that turns the gear and opens the result view.
 */
namespace Game.Union;

/// <summary>The union's research tree. Research is completed only here, in front of the player.</summary>
public sealed class UIUnionTechView : UnionView<UIUnionTechComponents>
{
    private const float ChosenGearTop = 620;

    public int SelecteTableID { get; private set; }

    private static UnionTechProxy Store => UnionTechProxy.GetInstance();

    private static UnionTechBook Book => UnionTechBook.Instance;

    protected override void OnLoadedFunction()
    {
        Ui.Tree.Book = Ui.Info.Book = Book;
        Ui.AskForHelp.Clicked.Add(Store.AskForHelp);
        Ui.Finish.Buys(Store.FinishAtOnce);
    }

    protected override void OnOpened()
    {
        SelecteTableID = Book.RunningID ?? GameServer.GetInstance().TableCache.UtCacheData.UnionFirstTableID;
        MSG_UNION_TECH_START.Listen(OpenScope, () => TurnGear(SelecteTableID));
        MSG_UNION_TECH_DONE.Listen(OpenScope, id =>
        {
            TurnGear(id);
            Views.Open<UIResearchingDoneView>(new UIResearchingDoneModel(id, Book));
        });
        CoinProxy.WhenChanged(Book.Currency, OpenScope, RefreshLocalizationFunction);
        OpenScope.EverySecond(ShowWork);
        RefreshLocalizationFunction();
        // Scrolls until the chosen gear stands 620 below the top: a gear at 900 gives an offset of
        // 280, and one at 400 is clamped to 0.
        Ui.Scroller.Offset = new Vector2(0, Math.Max(0, Ui.Tree.PlaceOf(SelecteTableID).Y - ChosenGearTop));
    }

    protected override void UpdateFunction(float deltaTime)
    {
        // Completing clears the running research, so IsTimeUp is false at the next check and the
        // level is added only once.
        if (Store.IsTimeUp)
        {
            Store.CompletedResearching();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Tree.LayPipes();
        Ui.Gears.Show(Book.Tree.StudyIDs, (gear, id) => Ui.Tree.PlaceGear(gear.Root, gear.Item, id, id == SelecteTableID, () =>
        {
            SelecteTableID = id;
            RefreshLocalizationFunction();
        }));
        Ui.Info.RefreshShow(SelecteTableID);
        ShowWork();
    }

    /// <summary>
    /// The gears were shown in the order of StudyIDs, so a tech's index there finds its gear; the
    /// id has to be in that array.
    /// </summary>
    private UIResearchItem GearOf(int id) => Ui.Gears[Array.IndexOf(Book.Tree.StudyIDs, id)].Item;

    private void TurnGear(int id)
    {
        RefreshLocalizationFunction();
        Views.PlayOneShot("gears");
        GearOf(id).Turn(clockwise: true);
    }

    private void ShowWork()
    {
        Ui.Info.IsNameOnly = Ui.Work.Active = Store.Running != null;
        if (Store.Running is not { } level)
        {
            return;
        }

        // The time left can fall below zero before the completion is handled, so it is clamped for
        // the bar and the clock.
        var (tech, left, wait) = (Book.Tree.GetStudy(level.StudyID), Math.Max(0, UIUnionTechTools.GetLeftTime()), Store.HelpSecondsLeft);
        Ui.WorkIcon.Show(tech.StudyIcon);
        Ui.WorkTitle.Format("研究系统界面文字key05", Localization.Format(tech.NameKey), level.StudyLevel);
        // With 90 of 360 seconds left the bar stands at 0.75. The floor of 1 keeps a zero duration
        // from becoming the divisor.
        Ui.WorkBar.Value = 1 - ((float)left / Math.Max(1, UIResearchHelper.GetDuration(level)));
        Ui.WorkTime.Text = TimeHelper.GeneralTimeFormat_3Parts(left);
        Ui.Finish.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Store.FinishPrice);
        Ui.AskForHelp.RestsFor(wait == 0 ? null : "rest_wait", TimeHelper.GeneralTimeFormat_2Parts(wait));
        Ui.HelpWords.Text = wait == 0 ? Localization.Format("联盟本地化key57") : TimeHelper.GeneralTimeFormat_2Parts(wait);
        GearOf(tech.ID).ShowProgress(Ui.WorkBar.Value);
    }
}
