/*
 * Keeps one object per view class in Views and the open ones in _active. Open passes a request
 * through queue and conditions to Show, which loads the view, puts it last in _active, opens its
 * panel and raises OnViewOpen; Close takes it out, closes its dialogs and raises OnViewClose.
 * Update runs the open views each frame and then lets pop-ups, top bar and keys have their turn.
 * Init builds the layers, and the opening methods call it themselves, so no caller has to arrange
 * that.
 */
namespace Game.UI;

/// <summary>Opens, stacks, updates and closes every screen by the name of its view class.</summary>
public sealed partial class UIManager : SingletonObject<UIManager>, IChangeUser, IDisposable
{
    public const string DebugConsole = "UITestView";
    private const long ShieldMilliseconds = 2000;

    /// <summary>
    /// The order must match UIPanelLayer, whose value is the index into the built layers: PopUp is
    /// 2 and finds "PopupLayer". Max is 5 and has no layer.
    /// </summary>
    private static readonly string[] LayerNames = ["MainLayer", "NormalLayer", "PopupLayer", "ToptipLayer", "DebugLayer"];

    private readonly List<UIBaseView> _active = [];
    private readonly List<UIBaseView> _updating = [];
    private readonly Dictionary<string, long> _openTimes = [];
    private readonly Scope _shield = new();
    private readonly Scope _scope = new();
    private Widget[]? _layers;
    private int _loopSounds;

    public UIViewDefine Views { get; } = new();

    public Signal<string> OnViewOpen { get; } = new();

    public Signal<string> OnViewClose { get; } = new();

    /// <summary>The names of the views that make up the main screen, which home tells.</summary>
    public string[] MainScreen { get; set; } = [];

    /// <summary>Whether the player has gone to a fight or mode, where nothing unasked may open; home tells that too.</summary>
    public Func<bool> IsPlayerAway { get; set; } = () => false;

    /// <summary>The open views in the order in which they were opened.</summary>
    public IReadOnlyList<UIBaseView> ActiveViews => _active;

    /// <summary>Builds the layers and starts listening. The first opening does it if nothing has before.</summary>
    [GameStep(GamePhase.Start, 9)]
    public void Init()
    {
        // The layers double as the mark that Init has run. Since each opening calls it, a second
        // pass would build them again and listen twice.
        if (_layers != null)
        {
            return;
        }

        _layers = Array.ConvertAll(LayerNames, CreateLayer);
        FollowLanguage();
        MSG_LOCALIZATION_LANGUAGE.Listen(_scope, FollowLanguage);
        ViewFiles.Changed.Add(_scope, Reload);
        // Comes after the layers are set, so a view that asks for its layer while being
        // constructed gets it, and the nested Init returns at once.
        Views.ConstructAllUIView();
    }

    [GameStep(GamePhase.Frame, 4)]
    public void Update(float deltaTime)
    {
        // A view's Update may open or close views, and changing _active during its own loop would
        // throw. A view closed midway is therefore still updated in this frame, and one opened
        // midway waits for the next.
        _updating.Clear();
        _updating.AddRange(_active);
        var coversField = false;
        foreach (var view in _updating)
        {
            view.Update(deltaTime);
            // Counted afresh from false each frame, so the sound clears by itself once no open
            // view covers the field.
            coversField |= view.Config.CoversField;
        }

        Mixer.Current.FieldMuffled = coversField;
        ReleasePopup();
        DecideTopBar(deltaTime);
        ReleaseBackToMain(deltaTime);
        ForgetOldestClosed();
        FollowKeys();
    }

    public void Open<T>(UIModel? args = null) where T : UIBaseView => Open(typeof(T).Name, args);

    public void Open(string name, UIModel? args = null)
    {
        Init();
        // When the queue takes the request, nothing more happens here and the arguments stay with
        // the queue.
        if (Views.GetView(name) is not { } view || QueueTakes(view, args))
        {
            return;
        }

        args?.enterQueueState = UIModel.EnterQueueState.None;
        // TryEnterRun stands last so that it is reached only when the other conditions already
        // hold; a refusal by one of them enters no run.
        if (view.CheckOpenCondition() && !(IsElsewhere && LeadsOn(view)) && view.TryEnterRun(args))
        {
            Show(view, args);
        }
        else
        {
            Drop(args);
        }
    }

    /// <summary>Opens a view with its sample arguments, past every queue and condition, also out of season.</summary>
    public void OpenSample(string name)
    {
        Init();
        OpenSample(name, Views.GetView(name)?.CreateSample());
    }

    public void OpenSample(string name, UIModel? args)
    {
        if (Views.GetView(name) is { } view)
        {
            Show(view, args);
        }
    }

    public void Close<T>() where T : UIBaseView => Close(typeof(T).Name);

    /// <summary>
    /// Looks with Find, not GetView, so closing a view that was never made creates nothing and does
    /// nothing.
    /// </summary>
    public void Close(string name) => Close(Views.Find(name), animated: true);

    /// <summary>Closes everything below the debug layer at once, close hooks included, and drops what waits in the queues.</summary>
    public void CloseAll()
    {
        Log.Info("@UIManager Close-All-View");
        // Goes through all created views, not just the open ones: Close ignores a view that has
        // already left _active, but FinishClose still reaches it.
        CloseAtOnce(Views.CreatedUIViewsDict().Values);

        // Some views open the next one as they close.
        CloseAtOnce(_active);
        // Comes last so that requests queued by the closing views are dropped as well.
        DropQueues();
    }

    public void CloseAllWithoutSome(IEnumerable<string> exceptions)
    {
        Log.Info("@UIManager Close-All-View-Without-Some");
        CloseEach(view => view.UIPanelLayer != UIPanelLayer.Debug && !exceptions.Contains(view.UIName));
    }

    public bool PanelIsOpen<T>() where T : UIBaseView => PanelIsOpen(typeof(T).Name);

    public bool PanelIsOpen(string name) => Views.Find(name)?.UIPanelState == UIPanelState.Open;

    public T GetPanelView<T>() where T : UIBaseView => (T)GetPanelView(typeof(T).Name)!;

    /// <summary>
    /// Makes the view object if there is none yet, without opening it. To ask only whether it is
    /// open, use PanelIsOpen, which makes nothing.
    /// </summary>
    public UIBaseView? GetPanelView(string name)
    {
        var view = Views.GetView(name);
        if (view == null)
        {
            Log.Error("GetPanelView Failed -> " + name);
        }

        return view;
    }

    public UIModel? GetPanelLastedOpenModel(string name) => Views.Find(name)?.Args;

    /// <summary>When a view was last opened, in seconds of the game's clock; 0 if never.</summary>
    public long ViewOpenTimeStamp(string name) => _openTimes.GetValueOrDefault(name);

    public void SetPanelActiveWithoutLogic(string name, bool isShow) => Views.Find(name)?.SetPanelActiveWithoutLogic(isShow);

    public Widget GetPanelLayerTrans(UIPanelLayer layer)
    {
        Init();
        return _layers![(int)layer];
    }

    public void PlayOneShot(string? clipName)
    {
        if (!string.IsNullOrEmpty(clipName))
        {
            SoundManager.GetInstance().PlayOneshotSound(clipName);
        }
    }

    /// <summary>
    /// Counts up before returning, so the first number is 1.
    /// </summary>
    public int GetLoopSoundID() => ++_loopSounds;

    public void PlayLoopSound(int id, string clipName) => SoundManager.GetInstance().PlayLoopSound(id, clipName);

    public void StopLoopSound(int id) => SoundManager.GetInstance().StopLoopSound(id);

    /// <summary>Blocks all input for two seconds at most, or lifts the block.</summary>
    public void ShieldEventSystem(bool isShield)
    {
        // Cancels the lift still pending from an earlier block. A second block 1.5 seconds after
        // the first thus lasts until 3.5 seconds, instead of being lifted at 2.
        _shield.Dispose();
        CanvasRoot.Main.Pointer.Enabled = !isShield;
        if (isShield)
        {
            _shield.After(ShieldMilliseconds, () => ShieldEventSystem(false));
        }
    }

    /// <summary>Destroys every view, so that nothing of the last account is shown to the next.</summary>
    public void ChangeUser()
    {
        // The lists are emptied before their views are destroyed, so none of them keeps a dead
        // object. The views do not pass through Close, and OnViewClose is not raised.
        _holds.Clear();
        _popups.Clear();
        _backToMain.Clear();
        _openTimes.Clear();
        _active.Clear();
        _closed.Clear();
        Views.Dispose();
        Views.ConstructAllUIView();
        ShieldEventSystem(false);
        if (GameConstants.DEBUG_MODEL && GameConstants.DEBUG_GM && Views.Exists(DebugConsole))
        {
            Open(DebugConsole);
        }
    }

    public void Dispose()
    {
        Views.Dispose();
        _scope.Dispose();
    }

    private static Widget CreateLayer(string name)
    {
        var layer = WidgetBuilder.Create<Widget>(CanvasRoot.Main);
        layer.Name = name;
        return layer;
    }

    private static void FollowLanguage()
    {
        Translation.Use(Localization.Template);
        Fonts.Language = LocalizationHelper.Pick(Localization.GetLanguageType(), "ko", "ja", "zh-TW", "en");
    }

    private void Show(UIBaseView view, UIModel? args)
    {
        // Checked before _active, bubbles and open times are touched, so a refused opening leaves
        // them as they were.
        if (!view.Accepts(args) || !view.Load())
        {
            return;
        }

        view.FinishClose();
        if (view.Config.Layer is UIPanelLayer.Normal or UIPanelLayer.PopUp)
        {
            CloseEach(other => other.Config.IsBubble);
        }

        view.Owner = view.Config.IsDialog ? ActingScreen() : null;
        // Taking the view out first keeps it in the list once and moves a reopened one to the end:
        // with A, B, C open, opening A gives B, C, A. Top bar ties depend on this order.
        _active.Remove(view);
        _active.Add(view);
        // A view that is open again must no longer be listed among the closed ones.
        _closed.RemoveAll(closed => closed.View == view);
        _openTimes[view.UIName] = TimeHelper.GetTimeStamp();
        view.OpenPanel(args);
        DecideTopBarSoon(view);
        OnViewOpen.Raise(view.UIName);
    }

    private void Close(UIBaseView? view, bool animated)
    {
        // The removal is also the guard: the view leaves the list before its panel closes, so a
        // nested Close of the same view returns here.
        if (view == null || !_active.Remove(view))
        {
            return;
        }

        CloseDialogsOf(view);
        _closed.Add((view, Time.RealTime));
        view.ClosePanel(animated);
        DecideTopBarSoon(view);
        OnViewClose.Raise(view.UIName);
        Log.Info("@UIManager CloseView " + view.UIName);
    }

    private void CloseAtOnce(IEnumerable<UIBaseView> views)
    {
        // Copied first, because Close changes _active, which may be the very list passed in.
        foreach (var view in views.Where(view => view.UIPanelLayer != UIPanelLayer.Debug).ToList())
        {
            Close(view, animated: false);
            view.FinishClose();
        }
    }

    /// <summary>
    /// FindAll returns a new list, so each Close may change _active while this one is walked.
    /// </summary>
    private void CloseEach(Predicate<UIBaseView> matches) => _active.FindAll(matches).ForEach(view => Close(view, animated: true));

    private void Reload(string viewFile)
    {
        if (Views.Find(viewFile) is not { } stale)
        {
            return;
        }

        // Leaves the list without Close, so OnViewClose is not raised for a reload. An open view
        // comes back through Show with its old arguments, past queue and conditions; a closed one
        // is only made anew.
        var wasOpen = _active.Remove(stale);
        Views.Drop(viewFile);
        if (Views.GetView(viewFile) is { } fresh && wasOpen)
        {
            Show(fresh, stale.Args);
        }
    }
}
