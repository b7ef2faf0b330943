/*
 * Shows the lands as cards and, when the model names a next land, plays the hero's journey there
 * and starts it. Opening draws the cards, centres the current one and starts the Travel routine;
 * UpdateFunction notices when that ends, closes the view and launches the land. Closing by another
 * way launches too, and the _owesLaunch flag keeps this to one launch per opening. Without a next
 * land the map can be scrolled and closed, and nothing is launched.
 */
using System.Collections;

namespace Game.Home;

/// <summary>The lands, newest on top. It is either looked at, or plays the journey to the next land and then starts that land.</summary>
public sealed class UIWorldMapView : UIBaseView<UIWorldMapComponents, UIWorldMapModel>
{
    private const int FirstLand = 1;
    private const float BeforeJumpSeconds = 1;
    private const float AfterJumpSeconds = 0.5f;
    private const float FadeSeconds = 0.24f;

    private Routine? _journey;
    private bool _owesLaunch;

    protected override UIWorldMapModel DefaultModel => new(WorldMapProxy.CurrentLandID);

    private static UIManager Views => UIManager.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Lands.Show([.. LevelCatalogue.Lands.dataList.Reverse()], (card, land) => card.Root.SetData(land));
        // Done after the cards exist, so that the hero comes behind them in the order of children.
        Ui.Hero.MoveToLast();
    }

    protected override void OnOpenFunction()
    {
        _owesLaunch = Model.isJump2NextMainLand;
        Ui.Close.Active = Ui.List.Interactable = !Model.isJump2NextMainLand;

        // A window opened on the way would lie over the story.
        Ui.Panel.PassThrough = Model.isJump2NextMainLand;
        Ui.Entrance.Active = false;
        // A journey from NoLand has no map to show, so the opening animation is left out.
        Play_Open_Animation = !Model.isJump2NextMainLand || Model.currentMainLandID >= FirstLand;
        // Comes before the centring, since drawing sets the heights of the cards.
        ShowLands();
        if (FindCard(Model.currentMainLandID) is { } present)
        {
            Ui.List.Offset = Ui.List.OffsetCentering(present);
        }

        if (Model.isJump2NextMainLand)
        {
            _journey = Routine.Start(Travel(), OpenScope);
        }
        else
        {
            // Not heard on a journey, where a redraw would put the hero back at the start and the
            // veil back on the goal.
            MSG_LOCALIZATION_LANGUAGE.Listen(OpenScope, ShowLands);
        }
    }

    protected override void UpdateFunction(float deltaTime)
    {
        // Fades out during a drag and back in afterwards; a frame of 0.06 seconds moves it by
        // 0.25.
        Ui.Close.Alpha = Math.Clamp(Ui.Close.Alpha + (Ui.List.IsDragging ? -deltaTime : deltaTime) / FadeSeconds, 0, 1);

        // The level rests until the launch, so it must come however the journey ends: played out, failed or closed from outside.
        if (_owesLaunch && _journey is { IsDone: true })
        {
            CloseSelf();
            // Does nothing if closing has already launched the land.
            Launch();
        }
    }

    protected override void OnCloseFunction() => Launch();

    /// <summary>
    /// Waits for the window to close; one that did not open ends the wait at once.
    /// </summary>
    private static Wait ShowAndWait<TView>(UIModel model) where TView : UIBaseView
    {
        Views.Open<TView>(model);
        var view = Views.GetPanelView<TView>();
        return Wait.Until(() => !view.IsOpen);
    }

    private UIWorldMapItemView? FindCard(int landID) => Ui.Lands.FirstOrDefault(card => card.Root.Land.mainLandID == landID)?.Root;

    private void Launch()
    {
        if (_owesLaunch)
        {
            // Cleared before entering the land, so a close that follows from it cannot launch
            // again.
            _owesLaunch = false;
            WorldJourney.GetInstance().EnterLand(Model.nextMainLandID);
        }
    }

    private void ShowLands()
    {
        var levelID = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        foreach (var card in Ui.Lands)
        {
            ShowLand(card.Root, levelID);
        }

        var place = Model.isJump2NextMainLand ? "" : Localization.Format("world_you", LevelCatalogue.Find(levelID)?.levelNumberShowing);
        Ui.Hero.StandOn(FindCard(Model.currentMainLandID)?.RoleSpot, place);
    }

    private void ShowLand(UIWorldMapItemView card, int levelID)
    {
        var id = card.Land.mainLandID;
        var isCurrent = id == Model.currentMainLandID;
        // The order of the cases matters. On a journey from 3 to 4, lands 1 and 2 are cleared, 3
        // is cleared if it has an end time and otherwise under way, 4 waits at its first level
        // under a veil, and 5 is locked.
        if (id < Model.currentMainLandID || (isCurrent && WorldMapProxy.GetInstance().GetWorldMapItemData(id).EndTimeStamp > 0))
        {
            card.ShowCleared(hasHero: isCurrent);
        }
        else if (isCurrent)
        {
            card.ShowPresent(levelID);
        }
        else if (id == Model.nextMainLandID)
        {
            card.ShowPresent(card.Land.minLevelID);
            card.Veil();
        }
        else
        {
            card.ShowLocked();
        }
    }

    /// <summary>
    /// Plays the jump over the map, the entrance, an unplayed story and the award, in that order.
    /// It never launches the land itself: its end is the signal for UpdateFunction.
    /// </summary>
    private IEnumerator Travel()
    {
        var landID = Model.nextMainLandID;
        Ui.Entrance.Prepare(landID);
        Ui.Entrance.Alpha = 1;
        // Skipped when either land has no card, as with NoLand; the entrance then stays fully
        // visible from the line above.
        if (FindCard(Model.currentMainLandID) != null && FindCard(landID) is { } goal)
        {
            yield return Wait.RealSeconds(BeforeJumpSeconds);
            var jump = Ui.Hero.JumpTo(goal.RoleSpot).OwnedBy(OpenScope);
            // Started before the jump is awaited and given its duration, so list and hero arrive
            // together.
            Ui.List.StartSlide(goal, duration: jump.Duration);
            yield return jump;
            yield return goal.LiftVeil().OwnedBy(OpenScope);
            yield return Wait.RealSeconds(AfterJumpSeconds);
            Ui.Entrance.Alpha = 0;
            Ui.Entrance.TweenAlpha(1, FadeSeconds).Unscaled().OwnedBy(OpenScope);
        }

        // What was looked at before would float over the new land.
        Views.Close<UITipsBubbleView>();
        Ui.Entrance.Active = true;
        yield return Ui.Entrance.PlayJumpDown().OwnedBy(OpenScope);
        var land = LevelCatalogue.Lands.GetWorldMapTableData(landID);
        if (land != null && StoryTeller.GetInstance().FindUnplayed(land.minLevelID) is { } story)
        {
            yield return ShowAndWait<UIWorldPlotView>(story);
        }

        // The first land is entered without an award window.
        if (land != null && landID != FirstLand)
        {
            yield return ShowAndWait<UIWorldAwardView>(new UIWorldAwardModel(land));
        }

        yield return Ui.Entrance.PlayWalkAway().OwnedBy(OpenScope);
    }
}
