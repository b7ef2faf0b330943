/*
 * Shows a piece of tackle through parts that are bound on first use.
 */
namespace Game.Modes.Fishing;

/// <summary>A piece of tackle on show: its picture, name, tier and level.</summary>
public sealed class UIFishTackleItemSubview : Box
{
    private UIFishTackleItemSubviewComponents Parts => field ??= UIFishTackleItemSubviewComponents.Bind(this);

    /// <summary>
    /// Copies the values as they are now, so call it again after the piece changes; Celebrate only
    /// plays effects.
    /// </summary>
    public void SetData(TackleEntity piece)
    {
        Parts.Picture.Show(piece.Table.Icon);
        Parts.Title.Text = piece.Table.Name;
        Parts.Title.Color = Theme.ColorOf($"{ItemCard.QualityName(piece.Table.Quality)}-light");
        Parts.Level.Format("渔具界面文字key06", piece.Table.Quality, piece.Level);
    }

    public void Celebrate()
    {
        Parts.Picture.Bump();
        Parts.Glint.Play();
    }
}
