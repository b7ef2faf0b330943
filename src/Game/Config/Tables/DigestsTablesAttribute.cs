namespace Game.Config;

/// <summary>
/// Marks a static method without parameters that makes a feature derive its data from the tables. An idle core runs it as soon as they are
/// loaded, so it may read nothing else that changes.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DigestsTablesAttribute : Attribute;
