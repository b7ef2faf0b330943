/*
 * Queues reported changes of the fighting capacity and shows them one after another in a pop-up.
 * OnFCVChanged filters a report, queues it and opens the view if need be; UpdateFunction then
 * takes at most one change per frame, hands it to Display and sets the fade and the place. The
 * time since the last show drives both the pace and the fade.
 */
namespace Game.Battle;

/// <summary>Celebrates each noticeable change of the fighting capacity. It opens itself and stays open, hidden between changes.</summary>
public sealed class UIIntensifyFCView : UIBaseView<UIIntensifyFCComponents>
{
    private const int ThresholdConfig = 368;
    private const float UsualTop = 240;
    private const float TopBarEnd = 96;
    private const float SignHeight = 52;
    private const float Gap = 12;
    private const float ShownSeconds = 0.75f;
    private const float NextChangeSeconds = 0.15f;
    private const float FadeSeconds = 0.15f;
    private const int Backlog = 6;
    private const int FramesToTakePlaces = 3;
    private const float Slack = 0.9999f;

    private readonly Queue<UIIntensifyFCItemModel> _waiting = [];
    private bool _mainGameRuns;
    private long _startFrame;
    /// <summary>
    /// Infinity means that nothing was shown yet: the pop-up stays transparent and the first change
    /// need not wait.
    /// </summary>
    private float _sinceShown = float.PositiveInfinity;
    private float _waitingSeconds;

    private static Vector2 UsualPlace => new(Screen.Size.X / 2, UsualTop);

    /// <summary>Changes below 1, or tiny beside the old value, are not worth a show.</summary>
    public static bool IsNoticeable(UIIntensifyFCItemModel change)
    {
        var relative = change.fightingCapacityValue_old * OperationData.Create(1, -BaseConfig.Int(ThresholdConfig));
        // The slack puts the bar just under the limit, so that a change which rounding leaves a
        // hair below it still counts.
        return change.changedValue.Abs() >= OperationData.Max(OperationData.One, relative) * OperationData.Create(Slack, 0);
    }

    public override UIModel? CreateSample()
    {
        _waiting.Enqueue(new UIIntensifyFCItemModel(Longest.Amount, Longest.Amount * 2));
        return null;
    }

    protected override void OnCtorFunction()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Listen(ViewScope, running => (_mainGameRuns, _startFrame) = (running, Time.FrameCount));
        MSG_EPISODE_UPDATE.Listen(ViewScope, (_, _) => _startFrame = Time.FrameCount);
        MSG_FCV_CHANGED.Listen(ViewScope, OnFCVChanged);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        _sinceShown += deltaTime;
        _waitingSeconds = _waiting.Count > 0 ? _waitingSeconds + deltaTime : 0;
        // One change leaves the queue per 0.15 seconds, so a long queue lags behind. If it has not
        // been empty for 0.75 seconds and still holds six, only the last stays.
        if (_waitingSeconds >= ShownSeconds && _waiting.Count >= Backlog)
        {
            KeepOnlyTheNewest();
        }

        if (_sinceShown >= NextChangeSeconds && _waiting.TryDequeue(out var change))
        {
            Display(change);
        }

        // Opaque until 0.75 seconds, half at 0.825 and gone at 0.9. Display has already reset the
        // clock, so a new change is visible in this same frame.
        Ui.Item.Alpha = Math.Clamp(1 - (_sinceShown - ShownSeconds) / FadeSeconds, 0, 1);
        if (Ui.Item.Alpha > 0)
        {
            var place = FindPlace();
            (Ui.Item.CenterX, Ui.Item.Top) = (place.X, place.Y);
        }
    }

    // The view in front that has a say decides.
    private static Vector2 FindPlace()
    {
        var views = UIManager.GetInstance().ActiveViews;
        for (var layer = UIPanelLayer.PopUp; layer >= UIPanelLayer.Main; layer--)
        {
            for (var i = views.Count - 1; i >= 0; i--)
            {
                if (views[i].UIPanelLayer == layer && FindPlace(views[i]) is { } place)
                {
                    return place;
                }
            }
        }

        return UsualPlace;
    }

    // A view has its say by its spot, by filling the screen, or by its window.
    private static Vector2? FindPlace(UIBaseView view)
    {
        if (view is not { UIPanelState: UIPanelState.Open, Root: { } root })
        {
            return null;
        }

        // The spot is asked before the screen-filling case, so that such a view can still move the
        // pop-up.
        if (root.GetBelow<PowerSpot>()?.WorldRect is { } spot)
        {
            return new Vector2(spot.Center.X, spot.Y);
        }

        if (view.Config.CoversField)
        {
            return UsualPlace;
        }

        return root.GetBelow<Window>() is { } window ? UsualPlace with { Y = FindRoomBeside(window.WorldRect) } : null;
    }

    private static float FindRoomBeside(Rect window)
    {
        var (above, below) = (window.Y - SignHeight - PowerSpot.PopUpHeight, window.MaxY + Gap);
        // Below is tried first, then above, then the usual height. On a screen 1280 high, a window
        // from 300 to 1200 has no room below (1212 + 104 = 1316), so the top is 300 - 52 - 104 =
        // 144. A window from 200 would give 44, inside the top bar, and so gets 240.
        return below + PowerSpot.PopUpHeight <= Screen.Size.Y ? below : above >= TopBarEnd ? above : UsualTop;
    }

    private void OnFCVChanged(UIIntensifyFCItemModel change)
    {
        // The standing bonuses that a team brings along onto its street are no gain, nor is what a mode lends it for one fight.
        var isTakingPlaces = Time.FrameCount - _startFrame < FramesToTakePlaces;
        if (!_mainGameRuns || isTakingPlaces || !IsNoticeable(change))
        {
            return;
        }

        var views = UIManager.GetInstance();
        // While the trait view is open, a new change overwrites the first waiting one instead of
        // queueing behind it.
        if (_waiting.TryPeek(out var first) && views.PanelIsOpen<UITraitView>())
        {
            first.Merge(change);
        }
        else
        {
            _waiting.Enqueue(change);
        }

        if (!views.PanelIsOpen(UIName))
        {
            views.Open(UIName);
        }
    }

    /// <summary>
    /// The dropped changes are not summed: the total shown is the latest, but the amount is that of
    /// the last change alone.
    /// </summary>
    private void KeepOnlyTheNewest()
    {
        _waitingSeconds = 0;
        while (_waiting.Count > 1)
        {
            _waiting.Dequeue();
        }
    }

    private void Display(UIIntensifyFCItemModel change)
    {
        var rises = change.changedValue.GreaterThanZero;
        Ui.Total.Text = change.fightingCapacityValue_new.Round().ToString();
        Ui.Change.Text = (rises ? "+" : "") + change.changedValue.Round();
        Ui.Change.Color = Ui.Arrow.Color = Theme.ColorOf(rises ? "fine-light" : "text-short");
        Ui.Arrow.LocalRotation = rises ? 0 : 180;
        // Past its full-view time the pop-up is fading or gone and must pop in anew; the clock is
        // reset only after this test.
        if (_sinceShown > ShownSeconds)
        {
            Ui.Item.PopIn(from: 0.6f);
        }
        else
        {
            Ui.Total.Bump();
        }

        if (rises)
        {
            Ui.Sparks.Play();
            Ui.Emblem.Bump(1.2f);
        }

        _sinceShown = 0;
    }
}
