namespace Game.Growth;

/// <summary>An attribute's bonus on a card, with what it becomes after the next step.</summary>
public sealed class AttributeLine : Image
{
    /// <summary>How the percentages are written, such as "0.##" for up to two decimals.</summary>
    public string Format { get; set; } = "N1";

    private AttributeLineComponents Parts => field ??= AttributeLineComponents.Bind(this);

    /// <param name="isTop">Says in the place of the next value that there is none.</param>
    public void Show(int attributeID, float value, float? next = null, bool isTop = false)
    {
        Show(AttributeMsgTableData.GetIconName(attributeID), AttributeMsgTableData.GetName(attributeID), Percent(value));
        Parts.Arrow.Active = Parts.Next.Active = isTop || next != null;
        Parts.Next.Text = isTop ? Localization.Format("UIKey_Ring_MainMaxLv") : Percent(next ?? 0);
    }

    /// <summary>A bonus that the feature words itself.</summary>
    public void Show(string? icon, string title, string amount)
    {
        Parts.Icon.Show(icon);
        (Parts.Title.Text, Parts.Now.Text) = (title, amount);
        Parts.Arrow.Active = Parts.Next.Active = false;
    }

    private string Percent(float value) => "+" + UIHelper.FormatPercent(value, Format);
}
