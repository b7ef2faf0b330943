/*
 * Draws one line for each row of the attribute table, using the row's ID as the attribute's key,
 * and shows the total over the sources as formatted for that attribute.
 */
namespace Game.Modes.Fishing;

/// <summary>Every fishing attribute, with what it does and where it stands.</summary>
public sealed class UIFishMainAttributeHelperView : UIBaseView<UIFishMainAttributeHelperComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Lines.Show(Rows<FishAttributeTableData>.All, (line, attribute) =>
    {
        var key = (FishingAttribute)attribute.ID;
        line.Icon.Show(attribute.Icon);
        (line.Title.Key, line.Story.Key) = (attribute.NameKey, attribute.DescribeKey);
        line.Value.Text = FishAttributeTableDatas.FormatValue(key, FishingAttributeManager.GetValue(key));
    });
}
