namespace LogicUtils;

/// <summary>A service with nothing beyond the base life cycle.</summary>
public sealed class ServiceSpeed : LogicService;
