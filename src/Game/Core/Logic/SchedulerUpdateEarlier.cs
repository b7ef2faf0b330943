/*
 * Passes order -10 to the base, ahead of SchedulerUpdateStandard's 0.
 */
namespace LogicUtils;

public sealed class SchedulerUpdateEarlier() : SchedulerUpdate(-10);
