/*
 * Carries a view through loading, opening, closing and destruction. Load builds the hidden root
 * and hands it to AttachPanel; OpenPanel and ClosePanel then change the state, play an optional
 * motion and end in FinishOpen or FinishClose. Hooks may open or close the view again while a step
 * is running, so _openings, animationState and _closePending are checked or cleared around them.
 * Attached pages share only RunOpenHooks and RunCloseHooks, without motion or sound.
 */
namespace Game.UI;

public abstract partial class UIBaseView
{
    internal void Construct() => Guard.Run(OnCtorFunction, this);

    internal bool Load()
    {
        if (IsLoaded)
        {
            return true;
        }

        if (!ViewFiles.Exists(ViewFile))
        {
            Log.Error("Can Not Load Asset " + ViewFile);
            return false;
        }

        var root = ViewFiles.Build(ViewFile, UIManager.GetInstance().GetPanelLayerTrans(UIPanelLayer));
        root.Name = UIName;
        root.Active = false;
        _transition = new ViewTransition(root, Config.Motion);
        _transition.BG?.Clicked.Add(OnBackdropTapped);
        _closeButton = root.Search("Close") as Button;
        _closeButton?.Clicked.Add(Dismiss);
        // Comes last because it sets Root, which makes IsLoaded true, and runs the loaded hook,
        // which can then count on the transition and close button.
        AttachPanel(root);
        return true;
    }

    internal void OpenPanel(UIModel? args)
    {
        var opening = ++_openings;
        UIPanelState = UIPanelState.Open;
        // Max in the arguments means that no layer was chosen, so the view's own layer is used, as
        // it is without arguments.
        SetPanelLayer(args is { customLayer_runtime: not UIPanelLayer.Max } ? args.customLayer_runtime : UIPanelLayer);
        Root!.Active = true;
        Root.Means(opening);
        RunOpenHooks(args);
        // An open hook may have closed the view or opened it again. If opening 3 leads to opening
        // 4 in its hook, 3 finds the count at 4 and stops here, so the motion and sound are not
        // started twice.
        if (opening != _openings || UIPanelState != UIPanelState.Open)
        {
            return;
        }

        animationState = AnimationState.Open;
        PlaySound(Config.OpenAudioName);
        _transition!.Rest();
        if (Play_Open_Animation && (CreateOpenMotion() ?? _transition.MoveIn()) is { } motion)
        {
            _transition.Play(motion, FinishOpen);
        }
        else
        {
            FinishOpen();
        }
    }

    internal void ClosePanel(bool animated)
    {
        UIPanelState = UIPanelState.Close;
        animationState = AnimationState.Close;
        _closePending = true;
        _transition!.Rest();
        if (animated && Play_Close_Animation && (CreateCloseMotion() ?? _transition.MoveOut()) is { } motion)
        {
            PlaySound(Config.CloseAudioName);
            _transition.Play(motion, FinishClose);
        }
        else
        {
            FinishClose();
        }
    }

    /// <summary>Ends a close that is under way; an opening from inside one of its hooks comes back here for the rest.</summary>
    internal void FinishClose()
    {
        if (animationState == AnimationState.Close)
        {
            animationState = AnimationState.None;
            _transition?.Rest();
            Guard.Run(OnCloseAnimationDoneFunction, this);
        }

        // The flag is cleared before the close hooks, so they run once per close. If the animation
        // hook above re-enters this method, the inner call finds the state None, hides the panel
        // and runs them; the outer call then finds nothing pending.
        if (_closePending)
        {
            _closePending = false;
            Root!.Active = false;
            RunCloseHooks();
        }
    }

    internal void Update(float deltaTime)
    {
        Guard.Run(static it => it.View.UpdateFunction(it.Seconds), (View: this, Seconds: deltaTime), this);
        // Counts by index, since a page attached by a hook during the loop would break an
        // enumeration.
        for (var i = 0; i < _attached.Count; i++)
        {
            if (_attached[i].IsOpen)
            {
                _attached[i].Update(deltaTime);
            }
        }
    }

    internal void DestroyPanel()
    {
        _attached.ForEach(view => view.DestroyPanel());
        Guard.Run(OnDestroyFunction, this);
        UIPanelState = UIPanelState.Destroyed;
        IsOpen = false;
        OpenScope.Dispose();
        ViewScope.Dispose();
        Root?.DestroyNow();
    }

    /// <summary>Whether the view can open with these arguments.</summary>
    internal virtual bool Accepts(UIModel? args) => true;

    private protected virtual void Bind(Widget root)
    {
    }

    private protected virtual void TakeArgs(UIModel? args) => Args = args;

    private void RunOpenHooks(UIModel? args)
    {
        OpenScope.Dispose();
        IsOpen = true;
        TakeArgs(args);
        // Read after TakeArgs, as an overriding CurrentRun may depend on the arguments;
        // LeaveEndedRun compares against it later.
        _shownRun = CurrentRun;
        MSG_LOCALIZATION_LANGUAGE.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_UI_REFRESH.Listen(OpenScope, OnReceiveRefresh);
        if (args != null && UIPanelPresenter != null)
        {
            Guard.Run(UIPanelPresenter.SetUIModel, args, this);
        }

        UIManager.GetInstance().ActFor(this, OnOpenFunction);
        // The open hook may already have closed the view. During an animated close IsOpen is still
        // true, so the texts are refreshed even then.
        if (IsOpen)
        {
            Guard.Run(RefreshLocalizationFunction, this);
        }
    }

    // What opens on the main layer lies on the street itself, below every page.
    private void PlaySound(string name) =>
        SoundManager.GetInstance().PlayOneshotSound(name, isOnField: Config is { Layer: UIPanelLayer.Main, CoversField: false });

    private void RunCloseHooks()
    {
        // Cleared before any hook runs, so a HidePanel called from one does not run the close
        // hooks again.
        IsOpen = false;
        _attached.ForEach(view => view.HidePanel());
        OpenScope.Dispose();
        Resume();
        Guard.Run(OnCloseFunction, this);
    }

    private void FinishOpen()
    {
        // PlayCustomAnimation also calls this to cut an opening short; once the state is None, a
        // further call does nothing.
        if (animationState == AnimationState.Open)
        {
            animationState = AnimationState.None;
            _transition!.Rest();
            Guard.Run(OnOpenAnimationDoneFunction, this);
        }
    }

    private void OnBackdropTapped()
    {
        // A window that comes unasked must not be gone before it can be seen.
        if (ClosesOnBackdrop && animationState == AnimationState.None)
        {
            Dismiss();
        }
    }

    private void OnReceiveRefresh(string viewName)
    {
        if (viewName == UIName && !_closePending)
        {
            OnReciveRefreshMessage();
        }
    }
}
