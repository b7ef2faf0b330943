/*
 * Exercises a LogicEnvironment through the life of its entities: start, scheduled actions, errors,
 * pooling and destruction. The constructor gives each test a fresh world with two schedulers and a
 * pool, and the world moves on only when Frames calls Update. Unit records its hooks in order,
 * while Calls collects what the scheduled actions report.
 */
using LogicUtils;

namespace Game.Tests;

public sealed class LogicEnvironmentTests : StageTest
{
    private readonly LogicEnvironment _world = new();
    private readonly ServiceObjectPool _pool;

    public LogicEnvironmentTests()
    {
        _pool = new ServiceObjectPool(name => name == "brick" ? new Node(name) : null);
        // Standard is registered before Earlier, yet the first test expects Earlier's action to
        // run first, so registration order must not decide the run order.
        _world.RegisterScheduler(new SchedulerUpdateStandard());
        _world.RegisterScheduler(new SchedulerUpdateEarlier());
        _world.RegisterService(_pool);
    }

    private SchedulerUpdate Standard => _world.GetScheduler<SchedulerUpdateStandard>();

    private SchedulerUpdate Earlier => _world.GetScheduler<SchedulerUpdateEarlier>();

    [Fact]
    public void WorkStartsOnTheFourthFrameInSchedulerOrder()
    {
        var unit = _world.InstantiateEntityWithComponent<Unit>();
        // This action is registered before the first frame and must be dropped, because Calls
        // later holds nothing but the two actions added after that frame.
        Standard.RegisterUpdate(unit, () => Calls.Add("registered too early"));
        Frames(1);
        Standard.RegisterUpdate(unit, () => Calls.Add("standard"));
        Earlier.RegisterUpdate(unit, () => Calls.Add("earlier"));
        Frames(2);
        Assert.False(unit.Valid);

        Frames(1);
        Assert.Equal(["earlier", "standard"], Calls);
    }

    [Fact]
    public void TheLastRequestBeforeARunDecidesAndDestructionEndsTheActions()
    {
        var unit = _world.InstantiateEntityWithComponent<Unit>();
        Frames(3);
        // The last request wins in each scheduler: Standard ends registered and Earlier ends
        // unregistered, which gives one tick rather than two or none. The doubled destroy request
        // and the later Dispose must still give a single destroy.
        Standard.UnregisterUpdate(unit, unit.Tick);
        Standard.RegisterUpdate(unit, unit.Tick);
        Earlier.RegisterUpdate(unit, unit.Tick);
        Earlier.UnregisterUpdate(unit, unit.Tick);
        Frames(1);
        _world.RegisterEntityDestory(unit.Entity);
        _world.RegisterEntityDestory(unit.Entity);
        Frames(2);
        _world.Dispose();

        Assert.Equal(["initialize", "tick", "destroy"], unit.Hooks);
    }

    [Fact]
    public void AnErrorEndsOnlyThatFrame()
    {
        var unit = _world.InstantiateEntityWithComponent<Unit>();
        Frames(3);
        // The delegate is kept in a variable so that the same one can be unregistered. Its lookup
        // fails because no SchedulerUpdateLater was registered, and that ends the frame before
        // Standard runs, so two frames leave one call.
        Action lookUpMissing = () => _world.GetScheduler<SchedulerUpdateLater>();
        Earlier.RegisterUpdate(unit, lookUpMissing);
        Standard.RegisterUpdate(unit, () => Calls.Add("standard"));
        Frames(1);
        Earlier.UnregisterUpdate(unit, lookUpMissing);
        Frames(1);

        Assert.Single(Calls);
        Assert.Contains("LogicUtils.SchedulerUpdateLater 不存在", Assert.Single(Host.Exceptions).Text);
    }

    [Fact]
    public void PooledEntitiesComeBackOnceAtTheNextFrame()
    {
        Frames(3);
        var unit = _pool.ProvideComponent<Unit>()!;
        _pool.RecycleComponent(unit);
        _pool.RecycleComponent(unit);
        // A recycled component is not handed out again until a frame has passed, and recycling it
        // twice must run the recycle hook once.
        Assert.NotSame(unit, _pool.ProvideComponent<Unit>());
        Frames(1);

        Assert.Same(unit, _pool.ProvideComponent<Unit>());
        Assert.Equal(["provide", "initialize", "recycle", "provide"], unit.Hooks);
    }

    [Fact]
    public void PooledNodesAreReusedAndEndWithTheWorld()
    {
        var (cached, lent) = (_pool.ProvideGameObject("brick")!, _pool.ProvideGameObject("brick")!);
        _pool.RecycleGameObject(cached);
        // Nodes, unlike components, can be reused without a frame in between, and the pool hands
        // them out still inactive.
        Assert.Same(cached, _pool.ProvideGameObject("brick"));
        Assert.False(cached.Active);
        Assert.Null(_pool.ProvideGameObject("unknown"));

        _pool.RecycleGameObject(cached);
        _world.Dispose();
        // The lent node comes back after the world has ended, so it is destroyed instead of being
        // cached.
        _pool.RecycleGameObject(lent);
        Assert.True(cached.IsDestroyed && lent.IsDestroyed);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            _world.Update();
        }
    }

    private sealed class Unit : LogicComponent
    {
        public List<string> Hooks { get; } = [];

        public void Tick() => Hooks.Add("tick");

        public override void OnProvide() => Hooks.Add("provide");

        public override void OnRecycle() => Hooks.Add("recycle");

        protected override void OnInitialize() => Hooks.Add("initialize");

        protected override void OnDestroy() => Hooks.Add("destroy");
    }
}
