/*
 * Show picks the main game or the theme by whether a theme is running and opens the view with that
 * choice in its model. RefreshLocalizationFunction then reads each attribute through TextOf, drops
 * those without a text and fills one block per group. Value and text are worked out there, so
 * later changes appear at the next refresh.
 */
namespace Game.Battle;

/// <summary>Lists the player's attributes by group, as they are at the opening.</summary>
public sealed class UIPlayerAttributeMsgView : UIBaseView<UIPlayerAttributeMsgComponents, UIPlayerAttributeMsgModel>
{
    /// <summary>
    /// Falls back to the main game's attributes when no model was given.
    /// </summary>
    protected override UIPlayerAttributeMsgModel DefaultModel => Model ?? new(UIPlayerAttributeMsgModel.eLevelType.CommonType);

    /// <summary>Opens the list for the progress that is being played.</summary>
    public static void Show()
    {
        var type = Battlefield.IsThemeRunning
            ? UIPlayerAttributeMsgModel.eLevelType.ActivityThemeType
            : UIPlayerAttributeMsgModel.eLevelType.CommonType;
        UIManager.GetInstance().Open<UIPlayerAttributeMsgView>(new UIPlayerAttributeMsgModel(type));
    }

    protected override void OnOpenFunction() => Ui.List.Offset = Vector2.Zero;

    protected override void RefreshLocalizationFunction()
    {
        // Attributes are filtered before groups, so a group whose entries all drop out leaves no
        // empty heading.
        var groups = AttributeMsgTableData.GetAllAttributeGroup()
            .Select(ids => (ids.Key, Entries: ids.Select(id => (ID: id, Text: TextOf(id))).Where(entry => entry.Text is not null).ToList()))
            .Where(group => group.Entries.Count > 0);
        Ui.Groups.Show([.. groups], (line, group) =>
        {
            // The group's "Type" cell becomes part of the text key: type 2 gives 属性类别2名称.
            line.Heading.Key = $"属性类别{group.Key}名称";
            line.Entries.Show(group.Entries, (cell, entry) =>
            {
                cell.Icon.Show(AttributeMsgTableData.GetIconName(entry.ID));
                cell.Title.Text = AttributeMsgTableData.GetName(entry.ID);
                cell.Value.Text = entry.Text!;
            });
        });
    }

    private string? TextOf(int attributeID)
    {
        // Follows the model, not the running state, so the source stays the one chosen at opening.
        var value = Model.levelType == UIPlayerAttributeMsgModel.eLevelType.ActivityThemeType
            ? Battlefield.Theme.Systems.MainRoleProperty?.ValueOrNull(attributeID)
            : Player.GetInstance().FindAttribute(attributeID);
        // Null both for a value that does not exist and for one that the attribute's show
        // condition hides.
        return value is { } known ? AttributeMsgTableData.FormatForList(attributeID, known) : null;
    }
}
