namespace Game.Modes.Fishing;

/// <summary>Every fishing attribute, with what it does and where it stands.</summary>
public sealed class UIFishMainAttributeHelperView : UIBaseView<UIFishMainAttributeHelperComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Lines.Show(Rows<FishAttributeTableData>.All, (line, attribute) =>
    {
        (line.Title.Key, line.Story.Key) = (attribute.NameKey, attribute.DescribeKey);
        line.Value.Text = attribute.FormatValue(FishingAttributeManager.GetValue((FishingAttribute)attribute.ID));
    });
}
