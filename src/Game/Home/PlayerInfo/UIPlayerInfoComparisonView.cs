/*
 * Sets the local player beside another: two cards on top, then groups of attributes with one row
 * each. Each refresh reads the local side anew through PlayerRecords.Own(), while the other side
 * stays the record the model was opened with. ShowCard runs once per side with the roles swapped,
 * and ShowEntry draws one attribute; both leave the arrow to Point.
 */
namespace Game.Home;

/// <summary>The player beside another, attribute by attribute; arrows say where the player is ahead or behind.</summary>
public sealed class UIPlayerInfoComparisonView : UIBaseView<UIPlayerInfoComparisonComponents, UIPlayerInfoComparisonModel>
{
    public override UIModel CreateSample() => new UIPlayerInfoComparisonModel(PlayerRecords.Sample());

    // Only the player's own close leads back; one that clears the screen for something else must leave it clear.
    public override void Dismiss()
    {
        // The view closes before the callback runs, because the callback may open the info view
        // again.
        CloseSelf();
        Model.onCloseCB?.Invoke();
    }

    protected override void OnOpenFunction() => Ui.List.Offset = Vector2.Zero;

    protected override void RefreshLocalizationFunction()
    {
        var (own, other) = (PlayerRecords.Own(), Model.otherPlayerInfoModel);
        Ui.Cards.Count = 2;
        ShowCard(Ui.Cards[0], own, other, Facing.Right);
        ShowCard(Ui.Cards[1], other, own, Facing.Left);
        Ui.Groups.Show([.. AttributeMsgTableData.GetAllAttributeGroup()], (group, ids) =>
        {
            group.Heading.Key = $"属性类别{ids.Key}名称";
            // Entries are worked out for the group's ids first and then filtered by IsListed, so
            // an unlisted attribute takes up no row.
            group.Entries.Show([.. ids.Select(id => AttributeComparison.Of(id, other)).Where(entry => entry.IsListed)], ShowEntry);
        });
    }

    private static void ShowCard(
        UIPlayerInfoComparisonComponents.Card card, PvpPlayerInfoModel player, PvpPlayerInfoModel rival, Facing facing)
    {
        var power = (OperationData)player.FightPower;
        var hero = PlayerBelonging.OfRole(player.CurrentRole);
        card.Street.Land = facing == Facing.Right ? 1 : 2;
        card.Plate.Show(player.TitleFrameId, power);
        card.Plate.Active = card.Plate.HasTitle;
        card.Hero.Figure = hero?.Look.Figure ?? "";
        card.Hero.Facing = facing;
        card.Level.Text = UIHelper.FormatLevel(hero?.Level ?? 1);
        // No hero and a negative count both give 0 stars, and a count beyond int stops at its
        // maximum instead of wrapping round.
        card.Stars.SetStarNum(int.CreateSaturating(Math.Max(0, hero?.Stars ?? 0)));
        card.Head.Show(player.Look());
        card.PlayerName.Show(player.Look());
        card.Power.Text = power.Round().ToString();
        Point(card.Arrow, AttributeComparison.Compare(power, (OperationData)rival.FightPower));
    }

    private static void ShowEntry(UIPlayerInfoComparisonComponents.Entry row, AttributeComparison entry)
    {
        row.Icon.Show(AttributeMsgTableData.GetIconName(entry.AttributeID));
        row.Title.Text = AttributeMsgTableData.GetName(entry.AttributeID);
        row.Own.Text = AttributeMsgTableData.FormatValue(entry.AttributeID, entry.Own);
        row.Other.Text = AttributeMsgTableData.FormatValue(entry.AttributeID, entry.Other);
        Point(row.Arrow, entry.Lead);
    }

    /// <summary>
    /// The sign of lead decides everything: 0 hides the arrow, 1 leaves it unturned in
    /// "fine-light", and -1 turns it by 180 degrees in "text-short".
    /// </summary>
    private static void Point(Image arrow, int lead)
    {
        arrow.Active = lead != 0;
        arrow.LocalRotation = lead > 0 ? 0 : 180;
        arrow.Color = Theme.ColorOf(lead > 0 ? "fine-light" : "text-short");
    }
}
