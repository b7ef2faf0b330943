namespace Game.Meta;

/// <summary>Names the table of a task module. It stands on the class that the rows are read into.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class TaskTableAttribute(TaskModuleEnum module, string table) : Attribute
{
    public TaskModuleEnum Module => module;

    public string Table => table;
}
