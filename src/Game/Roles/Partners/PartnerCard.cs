/*
 * Draws a partner, owned or not, from a PartnerMember. Show copies the member's values into the
 * widgets, so it must run again after a level, copy count or placement changes. Taps on Toggle are
 * left for the holder of the card to handle.
 */
namespace Game.Roles;

/// <summary>The card of a partner: a living figure, level, copies towards the next, and a button to place or recall it.</summary>
public sealed class PartnerCard : Button
{
    public Button Toggle => Parts.Toggle;

    private PartnerCardComponents Parts => field ??= PartnerCardComponents.Bind(this);

    /// <summary>
    /// Needs no card, only a bar and a label. With 12 copies of 10 needed, progress is 1.2: the
    /// fill changes, the bar stops at 1 and the text still tells the surplus.
    /// </summary>
    public static void ShowCopies(Slider bar, Label text, PartnerMember member)
    {
        bar.FillSprite = Art.Get(member.progress >= 1 ? "ui-fill-hp" : "ui-fill-info");
        bar.Value = Math.Min(1, member.progress);
        text.Text = member.progressText;
    }

    public void Show(PartnerMember member)
    {
        Show(member.possess ? member.frame.Sprite : "ui-item-common");
        Parts.Figure.Figure = member.icon.Sprite;
        Parts.Figure.Color = Theme.ColorOf(member.possess ? "white" : "locked");
        Parts.Placed.Active = member.present;
        Parts.Title.Text = member.name;
        Parts.Level.Text = UIHelper.FormatLevel(member.level);
        // Only an owned partner can be placed, so the others lose the button along with their
        // level.
        Parts.Level.Active = Toggle.Active = member.possess;
        Parts.Missing.Active = !member.possess;
        Parts.Dot.ActiveValue = member.canGrow;
        ShowCopies(Parts.Copies, Parts.CopiesText, member);
        Toggle.Wear(member.present ? "undo" : "confirm");
        Parts.ToggleGlyph.Show(member.present ? "ui-glyph-minus" : "ui-glyph-plus");
    }
}
