namespace LogicUtils;

/// <summary>The environment's own scheduler, which runs before all others.</summary>
public sealed class SchedulerUpdateService() : SchedulerUpdate(-10000);
