namespace Game.Growth;

/// <summary>An attribute's bonus on a card, with what it becomes after the next step.</summary>
public sealed class AttributeLine : Image
{
    private AttributeLineComponents Parts => field ??= AttributeLineComponents.Bind(this);

    public void Show(int attributeID, float value, float? next = null)
    {
        Show(AttributeMsgTableData.GetIconName(attributeID), AttributeMsgTableData.GetName(attributeID), Percent(value));
        Parts.Arrow.Active = Parts.Next.Active = next != null;
        Parts.Next.Text = Percent(next ?? 0);
    }

    /// <summary>A bonus that the feature words itself.</summary>
    public void Show(string? icon, string title, string amount)
    {
        Parts.Icon.Show(icon);
        (Parts.Title.Text, Parts.Now.Text) = (title, amount);
        Parts.Arrow.Active = Parts.Next.Active = false;
    }

    private static string Percent(float value) => "+" + AttributeMsgTableData.FormatAttributeValue_PercentSymbol(value);
}
