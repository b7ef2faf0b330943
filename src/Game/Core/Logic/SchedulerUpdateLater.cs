/*
 * Passes order 10 to the base, behind SchedulerUpdateStandard's 0.
 */
namespace LogicUtils;

public sealed class SchedulerUpdateLater() : SchedulerUpdate(10);
