namespace Game.UI;

// Two waiting lines hold screens back: pop-ups come one at a time and never over a busy screen, others wait for the main screen.
public sealed partial class UIManager
{
    private const float BackToMainSeconds = 0.5f;

    private readonly Queue<ViewCacheData> _popups = [];
    private readonly Queue<ViewCacheData> _backToMain = [];
    private float _backToMainTimer;

    /// <summary>Set by the tutorial while a guide runs; no pop-up leaves the queue then.</summary>
    public bool InTutorial { get; set; }

    /// <summary>The step that the running guide is at; set by the tutorial.</summary>
    public int TutorialStepID { get; set; }

    /// <summary>Whether nothing is open but the views of the main screen and what merely floats over it.</summary>
    public bool IsAtMainViewScene()
    {
        foreach (var view in _active)
        {
            if (!view.Config.IsOverlay && !MainScreen.Contains(view.UIName))
            {
                return false;
            }
        }

        return true;
    }

    public void Open_WaitUntilReturnToMainViewScene(string name, UIModel? args = null)
    {
        if (IsAtMainViewScene())
        {
            Open(name, args);
        }
        else
        {
            _backToMain.Enqueue(new ViewCacheData(name, args));
        }
    }

    public bool IsExistInQueue_of_WaitUntilReturnToMainViewScene(string name, out List<UIModel?> list)
    {
        list = [.. _backToMain.Where(entry => entry.ViewName == name).Select(entry => entry.Args)];
        return list.Count > 0;
    }

    public void ClearPopupCache() => Drop(_popups);

    private static void Drop(Queue<ViewCacheData> queue)
    {
        var dropped = queue.Select(entry => entry.Args).ToList();
        queue.Clear();
        dropped.ForEach(Drop);
    }

    private static void Drop(UIModel? args)
    {
        if (args != null)
        {
            args.enterQueueState = UIModel.EnterQueueState.None;
            Guard.Run(args.OnDropped, args);
        }
    }

    private void DropQueues()
    {
        Drop(_backToMain);
        Drop(_popups);
    }

    private bool IsUntimely(string name) => Views.GetView(name)!.Config.IsUnasked && IsPlayerAway();

    private bool QueueTakes(UIBaseView view, UIModel? args)
    {
        if (view.UIPanelOpenType != UIPanelOpenType.PopupQueue || args is { ignorePopupQueue: true })
        {
            return false;
        }

        args ??= new UIModel();
        if (args is { onlyInPopupQueue: true, enterQueueState: not UIModel.EnterQueueState.OutOfQueue }
            && _popups.Any(entry => entry.ViewName == view.UIName))
        {
            // The same arguments sent twice are still waiting, and owe nothing yet.
            Drop(args.enterQueueState == UIModel.EnterQueueState.None ? args : null);
            return true;
        }

        if (args.enterQueueState != UIModel.EnterQueueState.None)
        {
            return false;
        }

        args.enterQueueState = UIModel.EnterQueueState.InQueue;
        _popups.Enqueue(new ViewCacheData(view.UIName, args));
        return true;
    }

    private void ReleasePopup()
    {
        // The window of a lost fight may wait behind one that must not come into the fight.
        for (var turn = 0; turn < _popups.Count && IsUntimely(_popups.Peek().ViewName); turn++)
        {
            _popups.Enqueue(_popups.Dequeue());
        }

        if (_popups.TryPeek(out var next) && !IsUntimely(next.ViewName) && !IsHeldBack(next.Args!))
        {
            _popups.Dequeue();
            next.Args!.enterQueueState = UIModel.EnterQueueState.OutOfQueue;
            Open(next.ViewName, next.Args);
        }
    }

    private bool IsHeldBack(UIModel args)
    {
        foreach (var view in _active)
        {
            var isBusy = view.Config.IsBusy && !args.ignoreBlockViews.Contains(view.UIName);
            if (view.UIPanelState == UIPanelState.Open && (isBusy || view.UIPanelOpenType == UIPanelOpenType.PopupQueue))
            {
                return true;
            }
        }

        return InTutorial;
    }

    private void ReleaseBackToMain(float deltaTime)
    {
        _backToMainTimer += deltaTime;
        if (_backToMainTimer < BackToMainSeconds)
        {
            return;
        }

        _backToMainTimer = 0;
        while (_backToMain.Count > 0 && IsAtMainViewScene())
        {
            var next = _backToMain.Dequeue();
            Open(next.ViewName, next.Args);
        }
    }

    private sealed record ViewCacheData(string ViewName, UIModel? Args);
}
