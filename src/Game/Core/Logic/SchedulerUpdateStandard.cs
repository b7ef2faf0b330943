/*
 * Passes order 0, the midpoint between the earlier and later schedulers.
 */
namespace LogicUtils;

public sealed class SchedulerUpdateStandard() : SchedulerUpdate(0);
