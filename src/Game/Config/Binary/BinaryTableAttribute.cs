namespace Game.Config;

/// <summary>Names the file, such as "drop_config.bytes", that an <see cref="IDataCenterLoader"/> reads.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class BinaryTableAttribute(string fileName) : Attribute
{
    public string FileName => fileName;
}
