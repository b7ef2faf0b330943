namespace VURUD.Plugin;

/// <summary>The label and tooltip of a settings field, for whoever edits the asset.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LabelAttribute(string name, string toolTip = "") : Attribute
{
    public string Name { get; } = name;

    public string ToolTip { get; } = toolTip;
}
