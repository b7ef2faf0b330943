namespace Game.Config;

/// <summary>Names the table whose rows a record stands for; see <see cref="Rows{T}"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name => name;
}
