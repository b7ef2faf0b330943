/*
 * Fills one card of the wish list and passes its click to the caller's action, which in
 * UIWishPoolView redraws the lists with the new choice marked.
 */
namespace Game.Meta;

/// <summary>One of the things that can be wished for.</summary>
public sealed class UIWishPoolItem : Column
{
    private UIWishPoolItemComponents Parts => field ??= UIWishPoolItemComponents.Bind(this);

    public void Refresh(int id, bool isChosen, Action choose)
    {
        Name = $"Wish{id}";
        Parts.Card.Show(DropContentItemType.CommonItem, id);
        Parts.Card.OpensTips = false;
        Parts.Card.IsChosen = isChosen;
        Parts.Card.Clicked.Set(choose);
        Parts.Text.Text = Parts.Card.Look.Name;
    }
}
