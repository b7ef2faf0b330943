/*
 * Draws one constellation card from its table row. Show fills the sign, the title, the star total
 * and one place per hero of the group, and it can be called again when the data changes, as
 * UICollectionView does.
 */
namespace Game.Growth;

/// <summary>A constellation in the night sky: its heroes on a line of stars, bright as far as they are owned.</summary>
public sealed class UICollectionItem : Button
{
    private const float Zigzag = 26;

    /// <summary>
    /// Bound on first use and then kept, so Dot and StarCount can be read before Show has run.
    /// </summary>
    private UICollectionItemComponents Parts => field ??= UICollectionItemComponents.Bind(this);

    public RedpointNode Dot => Parts.Dot;

    public Label StarCount => Parts.StarCount;

    public void Show(CollectionGroupTableData group)
    {
        Parts.Sign.Show(group.Icon);
        Parts.Title.Key = group.ConstellationKey;
        Parts.StarCount.Text = $"{SystemsManager.GetInstance().CollectionBuffSystem.GetStarCount(group.id)}";
        Parts.Places.Show([.. CollectionBuffSystem.GetHeroIdsByGroup(group.id).Index()], static (place, hero) =>
        {
            var lights = CollectionProxy.GetInstance().CountLights(hero.Item);
            // Neighbours are shifted in opposite directions: index 0 gets 26, index 1 gets -26,
            // index 2 gets 26 again.
            place.Root.LocalPosition = new Vector2(0, hero.Index % 2 == 0 ? Zigzag : -Zigzag);
            place.Figure.ShowRole(hero.Item);
            place.Figure.Color = RoleProxy.GetInstance().IsOwnThisRole(hero.Item) ? Color.White : Theme.ColorOf("room-locked");
            place.Glow.Active = lights > 0;
            place.Star.Show(lights > 0 ? "icon-star" : "icon-star-off");
            place.Lights.Text = lights > 0 ? $"{lights}" : "";
        });
    }
}
