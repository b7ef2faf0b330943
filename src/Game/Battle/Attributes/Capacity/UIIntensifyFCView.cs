namespace Game.Battle;

/// <summary>Celebrates each noticeable change of the fighting capacity. It opens itself and stays open, hidden between changes.</summary>
public sealed class UIIntensifyFCView : UIBaseView<UIIntensifyFCComponents>
{
    private const int ThresholdConfig = 368;
    private const float UsualTop = 240;
    private const float ShownSeconds = 0.75f;
    private const float NextChangeSeconds = 0.15f;
    private const float FadeSeconds = 0.15f;
    private const int Backlog = 6;
    private const float Slack = 0.9999f;

    private readonly Queue<UIIntensifyFCItemModel> _waiting = [];
    private bool _mainGameRuns;
    private float _sinceShown = float.PositiveInfinity;
    private float _waitingSeconds;

    /// <summary>How much of the pop-up is seen, for whatever shares its place.</summary>
    public static float Opacity =>
        UIManager.GetInstance() is var views && views.PanelIsOpen<UIIntensifyFCView>()
            ? views.GetPanelView<UIIntensifyFCView>().Ui.Item.Alpha
            : 0;

    /// <summary>Changes below 1, or tiny beside the old value, are not worth a show.</summary>
    public static bool IsNoticeable(UIIntensifyFCItemModel change)
    {
        var relative = change.fightingCapacityValue_old * OperationData.Create(1, -BaseConfig.Int(ThresholdConfig));
        return change.changedValue.Abs() >= OperationData.Max(OperationData.One, relative) * OperationData.Create(Slack, 0);
    }

    public override UIModel? CreateSample()
    {
        _waiting.Enqueue(new UIIntensifyFCItemModel(12450, 13120));
        return null;
    }

    protected override void OnCtorFunction()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Listen(ViewScope, running => _mainGameRuns = running);
        MSG_FCV_CHANGED.Listen(ViewScope, OnFCVChanged);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        _sinceShown += deltaTime;
        _waitingSeconds = _waiting.Count > 0 ? _waitingSeconds + deltaTime : 0;
        if (_waitingSeconds >= ShownSeconds && _waiting.Count >= Backlog)
        {
            KeepOnlyTheNewest();
        }

        if (_sinceShown >= NextChangeSeconds && _waiting.TryDequeue(out var change))
        {
            Display(change);
        }

        Ui.Item.Alpha = Math.Clamp(1 - (_sinceShown - ShownSeconds) / FadeSeconds, 0, 1);
        if (Ui.Item.Alpha > 0)
        {
            var spot = FindSpot()?.WorldRect;
            Ui.Item.Top = spot?.Y ?? UsualTop;
            Ui.Item.CenterX = spot?.Center.X ?? Length.Percent(50);
        }
    }

    // Of the open views that have a spot, the one in front decides.
    private static PowerSpot? FindSpot()
    {
        var views = UIManager.GetInstance().ActiveViews;
        for (var i = views.Count - 1; i >= 0; i--)
        {
            if (views[i] is { UIPanelState: UIPanelState.Open, Root: { } root } && root.GetBelow<PowerSpot>() is { } spot)
            {
                return spot;
            }
        }

        return null;
    }

    private void OnFCVChanged(UIIntensifyFCItemModel change)
    {
        if (!_mainGameRuns || !IsNoticeable(change))
        {
            return;
        }

        var views = UIManager.GetInstance();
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
