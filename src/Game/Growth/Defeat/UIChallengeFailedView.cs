/*
 * Opens after a defeat and leads the player from a row of advice to the feature or video behind
 * it. Join registers Show as the battle hook, Show builds the model, and CheckOpenCondition
 * decides whether the window may appear. OnOpenFunction draws the figures, the advice and the shop
 * offers, while RefreshLocalizationFunction writes the verdict. Follow and Watch are the two ways
 * out through a row; a successful purchase also closes the window, and OnCloseFunction runs the
 * caller's callback.
 */
using Game.Events.Fair;
using Game.Modes.Towers;

namespace Game.Growth;

/// <summary>The window after a lost level: who won, by how much, and how to get stronger.</summary>
public sealed class UIChallengeFailedView : UIBaseView<UIChallengeFailedComponents, UIChallengeFailedModel>
{
    /// <summary>The guide that explains the window; until it has been seen the window does not wait in the queue.</summary>
    public const string ForceTutorialID = "3";

    private const int PauseSeconds = 180;
    private const float RowSeconds = 0.42f;
    private const float CloseFadeSeconds = 0.8f;
    private const float CloseCall = 0.35f;
    private const int SampleBoss = 51001;
    private const string PlainWinner = "foe-soldier";

    public static void Show(int levelType, Action? onClose = null) => UIManager.GetInstance().Open<UIChallengeFailedView>(
        new UIChallengeFailedModel(levelType, onClose)
        {
            ignorePopupQueue = TutorialProxy.GetInstance().GetCompletionCount(ForceTutorialID) == 0,
            onlyInPopupQueue = true,
        });

    [GameStep(GamePhase.Start, 20)]
    internal static void Join() => BattleHooks.GetInstance().ShowDefeat = Show;

    public override UIModel CreateSample() =>
        new UIChallengeFailedModel(GameConstants.LEVEL_TYPE_MAIN) { Boss = new(SampleBoss, 0.18f) };

    /// <summary>
    /// Keeps 180 seconds between one opening and the next, and holds the window back during a
    /// tutorial or while it is already open.
    /// </summary>
    public override bool CheckOpenCondition() =>
        TimeHelper.GetTimeStamp() - UIManager.GetInstance().ViewOpenTimeStamp(UIName) >= PauseSeconds
        && !UIManager.GetInstance().InTutorial && UIPanelState != UIPanelState.Open;

    protected override void OnOpenFunction()
    {
        UIManager.GetInstance().Close<UIShopShelfPopupView>();

        // The defeat's toast would lie across the window, whose title says the same.
        UIManager.GetInstance().Close<UITipsView>();
        ShowFigures();
        var advice = Model.FindAdvice();
        // The first ready advice in the order of the table cell; null when none is ready, and then
        // no row is marked as best.
        var best = advice.Find(item => item.IsReady);
        Ui.Rows.Show(advice, (row, item) => ShowAdvice(row.Root, item, isBest: item == best));
        FlyRowsIn();
        Ui.Offers.OnOpen(Model.FindShelves(), OpenScope, OnPurchasedCB, Model.CardLimit);
        BIEventHelper.SendWindowShowEvent(BIEventEnum.eWindowShowID.ChallengeFailedID);
    }

    protected override void RefreshLocalizationFunction()
    {
        // Without a boss only the crowd text is written; ShowFigures hides the health bar and
        // shows the plain winner instead.
        if (Model.Boss is not { } boss)
        {
            Ui.Verdict.Text = Localization.Format("defeat_crowd");
            return;
        }

        Ui.WinnerShare.Text = $"{boss.Percent}%";
        // A boss at 35% health or less counts as a close call: 0.35 still does, 0.36 does not.
        Ui.Verdict.Text = Localization.Format(boss.Health <= CloseCall ? "defeat_boss_close" : "defeat_boss_far", boss.Percent, boss.Name);
    }

    protected override void OnOpenAnimationDoneFunction() => Ui.Offers.OnOpenAnimationDone();

    /// <summary>
    /// Covers a window that was shown; OnDropped in the model covers one that never was, so the
    /// callback runs either way.
    /// </summary>
    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    private void OnPurchasedCB(int packageID, bool success)
    {
        // A failed purchase leaves the window and its advice open.
        if (success)
        {
            ThemeSpending.BookAfterDefeat(packageID);
            CloseSelf();
        }
    }

    private void ShowFigures()
    {
        Ui.Hero.Figure = TableDatas.GetLeadSpineName(SystemsManager.Current.roleSystem.ProxyLogic.CurrentRoleID) ?? "";
        Ui.Hero.ShowOutcome(won: false);
        Ui.Winner.Figure = Model.Boss?.Figure ?? PlainWinner;
        Ui.Winner.Height = Model.Boss != null ? 480 : 280;
        Ui.WinnerHealth.Active = Model.Boss != null;
        Ui.WinnerHealth.Value = Model.Boss?.Health ?? 0;
        Ui.Hero.LocalPosition = new Vector2(0, -160);
        Ui.Hero.TweenLocalY(0, 0.45f).WithEase(Ease.OutBounce).Unscaled().OwnedBy(OpenScope);
    }

    private void ShowAdvice(UIChallengeFailedItemView row, DefeatAdvice advice, bool isBest)
    {
        row.Refresh(advice);
        row.Explain(isBest);
        row.SetJumpButton(Follow);
        row.SetVideoButton(Watch);
    }

    private void FlyRowsIn()
    {
        for (var i = 0; i < Ui.Rows.Count; i++)
        {
            var row = Ui.Rows[i].Root;
            row.Alpha = 0;
            row.LocalPosition = new Vector2(240, 0);
            // The rows start one after another, 0.42 seconds apart: the first at 0, the second at
            // 0.42, the third at 0.84.
            row.TweenLocalX(0, 0.3f).WithEase(Ease.OutCubic).WithDelay(i * RowSeconds).Unscaled().OwnedBy(OpenScope);
            row.TweenAlpha(1, 0.2f).WithDelay(i * RowSeconds).Unscaled().OwnedBy(OpenScope);
        }

        // The way out comes last, so that a tap meant for the street does not dismiss the advice unread.
        var close = Ui.Frame.CloseButton;
        close.Alpha = 0;
        close.Interactable = ClosesOnBackdrop = false;
        // With three rows the fade starts after 1.26 seconds and ends at 2.06, and only then do
        // the button and the backdrop react. Without rows it starts at once.
        close.TweenAlpha(1, CloseFadeSeconds).WithEase(Ease.InQuart).WithDelay(Ui.Rows.Count * RowSeconds).Unscaled().OwnedBy(OpenScope)
            .OnComplete(() => close.Interactable = ClosesOnBackdrop = true);
    }

    private void Watch(DefeatAdvice advice)
    {
        CloseSelf();
        AdviceVideo.Offer(advice);
    }

    private void Follow(DefeatAdvice advice)
    {
        CloseSelf();
        UIManagerExtension.InterfaceJumpFunction(advice.Jump);
        PointAtGrowth(advice);
        if (UIManager.GetInstance().PanelIsOpen<UITowerMainView>())
        {
            MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Post();
        }
    }

    // The growth rows are on the main screen, where a tap on the advice would otherwise seem to do nothing.
    private static void PointAtGrowth(DefeatAdvice advice)
    {
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        // FindGrowth returns 0 when none of the named attributes can be raised now, and then
        // nothing is pointed at. Otherwise the target is the next level: for an attribute at level
        // 12 it is 13.
        if (advice.Topic == DefeatAdvice.Subject.Growth && DefeatAdvice.FindGrowth(growth) is > 0 and var attribute)
        {
            SoftGuide.PointAt(attribute, growth.GetCurrentLv(attribute) + 1);
        }
    }
}
