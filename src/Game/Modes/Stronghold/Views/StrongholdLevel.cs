/*
 * Shows the altars in a scene that a camera moves over, and pays out what they have stored.
 * OnBuilt creates a visual for each mount, and the later lookups by altar id rely on the mount's
 * id being the same. Open dresses the altars at the start of a visit, while RefreshHuds binds the
 * overlays, whose taps leave through onClickHud for the owner to act on. A tap on a pedestal is
 * handled here instead and opens the altar's info.
 */
namespace Game.Modes.Stronghold;

/// <summary>The stronghold's garden with its altars, which the player drags and zooms.</summary>
public sealed class StrongholdLevel : Widget
{
    private const float StartSize = 8.8f;
    private const float PinchMin = 5;
    private const float PinchMax = 8.8f;
    private const float FarAway = 12;
    private const float DockAndBar = 140;
    private const float SinkSeconds = 0.1f;
    private const float RiseSeconds = 0.2f;
    private const float SunkScale = 0.8f;

    /// <summary>
    /// Keyed by mount id and filled in OnBuilt; an altar without a mount makes the indexer throw.
    /// </summary>
    private readonly Dictionary<int, SceneStrongholdComponents> _visuals = [];

    public SceneCamera camera { get; private set; } = null!;

    /// <summary>Raised by a tap on what an altar holds.</summary>
    public Signal<StrongholdEntity> onClickHud { get; } = new();

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    private StrongholdLevelComponents Parts => field ??= StrongholdLevelComponents.Bind(this);

    /// <summary>The altar's foot as it appears on the canvas.</summary>
    public Vector2 GetWorldPosition(int entityId)
    {
        var mount = _visuals[entityId].Root;
        return mount.ToWorld(new Vector2(0, mount.LocalRect.MaxY));
    }

    /// <summary>Takes up the altars as they stand at the beginning of a visit.</summary>
    public void Open()
    {
        Runtime.CheckUnlock();
        LookAt(Runtime.GetFirstEntity().id);
        foreach (var altar in Runtime.GetAllEntities())
        {
            ShowTroop(altar);
        }

        // Sends one level&troopId pair per altar: 3&12,1&0 means that the second altar has nobody.
        BIEventHelper.SendEvent(
            "Dragonblood", ("blood_have", string.Join(',', Runtime.GetAllEntities().Select(altar => $"{altar.level}&{altar.troopId}"))));
    }

    /// <summary>Shows an altar with more of the garden in front of it than behind.</summary>
    public void LookAt(int entityId) =>
        camera.LookAt(((Widget)_visuals[entityId].Root.Parent!).Bounds.Center - (Parts.World.Size / 2) + new Vector2(0, DockAndBar));

    /// <summary>
    /// Leaves the camera where it is when GetAFull finds no altar.
    /// </summary>
    public void LookAtFull()
    {
        if (Runtime.GetAFull() is { } altar)
        {
            LookAt(altar.id);
        }
    }

    /// <summary>They lie on the map's surface, so that a drag may begin on them.</summary>
    public void RefreshHuds() => Parts.Huds.Show(Runtime.GetAllEntities(), (hud, altar) =>
    {
        hud.Root.SetEntity(this, altar);
        // The Add sign of an overlay raises the same signal, so its taps arrive here too.
        hud.Root.Clicked.Set(() => onClickHud.Raise(altar));
    });

    /// <summary>
    /// Rounds before granting, so an amount that comes to zero is dropped by Grant.
    /// </summary>
    public void Collect(StrongholdEntity entity) => Grant(entity.Row.CurrencyID, entity.Collect().Round());

    /// <summary>
    /// Rounds each altar before adding, so the total equals the sum of single collections, and
    /// grants it in one go as silver stars.
    /// </summary>
    public void CollectAll() => Grant(
        GameConstants.CURRENCY_TYPE_SILVER_STAR,
        Runtime.GetAllEntities().Aggregate(OperationData.Zero, (sum, altar) => sum + altar.Collect().Round()));

    /// <summary>Shows who serves the altar now.</summary>
    public void ShowTroop(StrongholdEntity altar)
    {
        var visual = _visuals[altar.id];
        visual.Pedestal.Show(altar.Row.Pedestal);
        visual.Sign.Show(Rows<ElementRow>.Get(altar.Row.CollectionId).Res);
        visual.Glow.Active = altar.HaveBuff_E();
        visual.RoleMount.ShowRole(altar.troopId);
        // Nobody has scale 0, so the mount of an empty altar shrinks to nothing.
        visual.RoleMount.SetScale(altar.troop.scale);
    }

    protected override void OnBuilt()
    {
        // Centred on the origin, which is why LookAt subtracts half the world's size to turn an
        // altar's bounds into camera coordinates.
        var garden = Rect.FromCenter(Vector2.Zero, Parts.World.Size);
        camera = Scope.Add(new SceneCamera(garden, StartSize) { pinchMin = PinchMin, pinchMax = PinchMax });
        camera.Follow(Parts.Surface, Scope);
        foreach (var mount in Parts.World.Children.OfType<StrongholdMount>())
        {
            _visuals[mount.id] = SceneStrongholdComponents.Create(mount);
            _visuals[mount.id].Pedestal.Clicked.Add(() => OnClick(mount.id));
        }
    }

    protected override void Tick(float seconds)
    {
        camera.Show(Parts.World);
        // Moves against the camera by a twelfth of its way, so the sky seems far off: a camera at
        // 120 puts it at -10.
        Parts.Sky.LocalPosition = -camera.Position / FarAway;
    }

    private static void Grant(int currency, OperationData amount)
    {
        if (amount.GreaterThanZero)
        {
            // The coins are booked here; the DropResult is built for the window that shows them.
            CoinProxy.GetInstance().Gain(currency, amount, CurrencyObtainPass.部落);
            var rewards = new DropResult();
            rewards.Items.Add(new DropResultItem(DropContentItemType.Currency, currency, amount));
            UICommonTools.ShowRewards(rewards);
        }
    }

    private static void PlayClickEffect(Button pedestal)
    {
        // Ends a bounce still running, so that quick taps don't leave two tweens pulling at the
        // same scale.
        pedestal.KillTweens();
        Tween.Sequence(
            pedestal.TweenScale(SunkScale, SinkSeconds), pedestal.TweenScale(1, RiseSeconds).WithEase(Ease.OutElastic)).Unscaled();
    }

    private void OnClick(int id)
    {
        PlayClickEffect(_visuals[id].Pedestal);
        // A locked or unknown altar gets past the bounce above but opens nothing.
        if (Runtime.GetEntity(id) is { unlocked: true } altar)
        {
            LookAt(id);
            UIManager.GetInstance().Open<UIStrongholdInfoView>(new UIStrongholdModel(altar));
        }
    }
}
