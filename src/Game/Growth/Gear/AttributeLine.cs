namespace Game.Growth;

/// <summary>An attribute's bonus on a card, with what it becomes after the next step.</summary>
public sealed class AttributeLine : Image
{
    private AttributeLineComponents Parts => field ??= AttributeLineComponents.Bind(this);

    public void Show(int attributeID, float value, float? next = null)
    {
        Parts.Icon.Show(AttributeMsgTableData.GetIconName(attributeID));
        Parts.Title.Text = AttributeMsgTableData.GetName(attributeID);
        Parts.Now.Text = Percent(value);
        Parts.Arrow.Active = Parts.Next.Active = next != null;
        Parts.Next.Text = Percent(next ?? 0);
    }

    private static string Percent(float value) => "+" + AttributeMsgTableData.FormatAttributeValue_PercentSymbol(value);
}
