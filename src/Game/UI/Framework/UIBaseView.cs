using System.Reflection;

namespace Game.UI;

/// <summary>
/// A screen: one object for each class, which builds its markup at its first opening and keeps it. The hooks do nothing by themselves,
/// so an override need not call the base. Every step is safe to start from inside a hook: a close that is still under way is finished,
/// hooks included, before the next opening begins.
/// </summary>
public abstract partial class UIBaseView
{
    internal const string ConstructHook = nameof(OnCtorFunction);

    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] Bases = [typeof(UIBaseView), typeof(UIBaseView<>), typeof(UIBaseView<,>)];

    private readonly LevelPause _levelPause = new();
    private ViewTransition? _transition;
    private Button? _closeButton;
    private bool _closePending;
    private int _openings;

    protected UIBaseView()
    {
        UIName = GetType().Name;
        Config = new UIConfig(ViewFile);
        UIPanelLayer = Config.Layer;
        UIPanelOpenType = Config.OpenType;
        TopBarOperation = Config.TopBarOperation;
        TopBarModel = Config.CreateTopBarModel();
        ClosesOnBackdrop = !Config.IsModal;
        _featureRun = ShownDuringAttribute.RunOf(GetType().Namespace!);
    }

    public enum AnimationState
    {
        None,
        Open,
        Close,
    }

    public enum eTopBarOperationType
    {
        Display_PopUpLayer,
        Display_NormalLayer,
        Display_MainLayer,
        Close,
        NotHandle,
    }

    public string UIName { get; }
    public UIConfig Config { get; }
    public UIPanelLayer UIPanelLayer { get; protected set; }
    public UIPanelOpenType UIPanelOpenType { get; protected set; }
    public UIPanelState UIPanelState { get; private set; }
    public AnimationState animationState { get; private set; }
    public eTopBarOperationType TopBarOperation { get; protected set; }
    public UITopBarModel TopBarModel { get; }
    public UIBasePresenter? UIPanelPresenter { get; private set; }

    /// <summary>The screen that a dialog was opened from and closes with.</summary>
    public UIBaseView? Owner { get; internal set; }

    /// <summary>The layer that the panel is drawn in, which may be above its own.</summary>
    public UIPanelLayer ShownLayer { get; private set; }

    /// <summary>The root widget; null until the view is loaded.</summary>
    public Widget? Root { get; private set; }

    public bool IsLoaded => Root != null;

    /// <summary>True from the open hook to the close hook, also for a view that is attached to another.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The arguments of the latest opening.</summary>
    public UIModel? Args { get; private set; }

    /// <summary>
    /// Owns the listeners, timers, tweens and routines of one opening; it ends at the close and before a second opening.
    /// </summary>
    public Scope OpenScope { get; } = new();

    /// <summary>Owns what must also live while the view is closed; it ends at logout.</summary>
    public Scope ViewScope { get; } = new();

    public bool ClosesOnBackdrop { get; set; }

    /// <summary>Lets the escape key close a view that has neither a close button nor a backdrop, such as the page of a tab.</summary>
    public bool ClosesOnEscape { get; set; }

    /// <summary>Whether the player can leave by the backdrop or the close button, and so by the escape key.</summary>
    public virtual bool CanBeDismissed =>
        ClosesOnEscape || _closeButton is { ActiveInTree: true, Interactable: true } || (ClosesOnBackdrop && HasBackdrop);

    public bool HasBackdrop => _transition?.BG != null;

    /// <summary>How often it has been opened, which tells one opening from the next.</summary>
    internal int Openings => _openings;

    protected bool Play_Open_Animation { get; set; } = true;
    protected bool Play_Close_Animation { get; set; } = true;

    /// <summary>The name of the markup file.</summary>
    protected virtual string ViewFile => UIName;

    /// <summary>
    /// Whether a new object of a closed view would be just like this one: it listens to nothing, has no fields of its own to remember
    /// anything in, and the player has left no tab, tick, text or scrolled list in it.
    /// </summary>
    internal bool CanBeForgotten =>
        !IsOpen && !_closePending && ViewScope.Count == 0 && !HasOwnFields(GetType()) && _attached.TrueForAll(view => view.CanBeForgotten)
        && Root is { Active: false } root && !root.GetAllBelow<Widget>().Any(widget => widget.HoldsChoice);

    public void CloseSelf() => UIManager.GetInstance().Close(UIName);

    /// <summary>Takes back every question that this screen has open, as when what they are about has ended.</summary>
    public void CloseDialogs() => UIManager.GetInstance().CloseDialogsOf(this);

    /// <summary>What the close button, the backdrop and the escape key do.</summary>
    public virtual void Dismiss()
    {
        var wayBack = Args?.WayBack;
        CloseSelf();
        wayBack?.Invoke();
    }

    /// <summary>Pauses the level under way until <see cref="Resume"/> or the close; the next level begins unpaused.</summary>
    public void Pause() => _levelPause.Ask(true);

    public void Resume() => _levelPause.Ask(false);

    /// <summary>Moves the panel to the front of a layer; the view's own layer stays what it is.</summary>
    public void SetPanelLayer(UIPanelLayer layer)
    {
        ShownLayer = layer;
        var parent = UIManager.GetInstance().GetPanelLayerTrans(layer);
        if (Root != null && (Root.Parent != parent || parent.Children[^1] != Root))
        {
            Root.SetParent(parent);
            Root.MoveToLast();
        }
    }

    /// <summary>Shows or hides the panel without running a hook.</summary>
    public void SetPanelActiveWithoutLogic(bool isShow)
    {
        if (Root != null && IsOpen && !_closePending)
        {
            Root.Active = isShow;
            UIPanelState = isShow ? UIPanelState.Open : UIPanelState.Hide;
        }
    }

    /// <summary>Plays a motion of the view's own, during which its panel takes no taps.</summary>
    public void PlayCustomAnimation(Tween motion, Action? then = null)
    {
        if (!_closePending)
        {
            FinishOpen();
            _transition?.Play(motion, then);
        }
    }

    /// <summary>Makes the answer to something that takes its time do nothing once this opening is over.</summary>
    protected Action<T> WhileOpen<T>(Action<T> act)
    {
        var isOver = false;
        OpenScope.Defer(() => isOver = true);
        return answer =>
        {
            if (!isOver)
            {
                act(answer);
            }
        };
    }

    /// <inheritdoc cref="WhileOpen{T}"/>
    protected Action WhileOpen(Action act)
    {
        var whileOpen = WhileOpen((bool _) => act());
        return () => whileOpen(true);
    }

    protected T UsePresenter<T>(T presenter) where T : UIBasePresenter
    {
        UIPanelPresenter = presenter;
        presenter.AttachView(this);
        return presenter;
    }

    private static bool HasOwnFields(Type type)
    {
        while (!Bases.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type))
        {
            if (type.GetFields(OwnFields).Length > 0)
            {
                return true;
            }

            type = type.BaseType!;
        }

        return false;
    }
}
