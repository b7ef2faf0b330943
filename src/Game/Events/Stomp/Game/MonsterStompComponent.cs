/*
 * Drives a pooled component by its routine stack. OnCreate fetches the pool and the game logic,
 * and OnProvide registers the stack's Update with the standard scheduler. Recycling and
 * destruction both end in Clear, which empties the stack and unregisters it, so an override that
 * releases more must still call the base.
 */
using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>What comes out of the pool to the field, follows a stack of routines and goes back.</summary>
public abstract class MonsterStompComponent : LogicComponent
{
    protected ServiceObjectPool Pool { get; private set; } = null!;

    protected MonsterStompServiceLogic GameLogic { get; private set; } = null!;

    protected CoroutineHelper Coroutines { get; } = new();

    private SchedulerUpdateStandard Scheduler => Environment.GetScheduler<SchedulerUpdateStandard>();

    public override void OnCreate()
    {
        Pool = Environment.GetService<ServiceObjectPool>();
        GameLogic = Environment.GetService<MonsterStompServiceLogic>();
    }

    public override void OnProvide() => Scheduler.RegisterUpdate(this, Coroutines.Update);

    public override void OnRecycle() => Clear();

    protected override void OnDestroy() => Clear();

    protected virtual void Clear()
    {
        Coroutines.Clear();
        Scheduler.UnregisterUpdate(this, Coroutines.Update);
    }
}
