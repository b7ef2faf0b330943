namespace Game.Rewards;

/// <summary>Shows claimed rewards inside a screen's own panel instead of the shared pop-up; a tap hides it again.</summary>
public sealed class UIOpenBoxPopUpPanel : Box, IOverlay
{
    public const int ToyKind = 2;
    public const int RolePieceKind = 9;

    private const float SecondsApart = 0.028f;

    public IReadOnlyList<ItemCardComponents> Cards => Showcase.Cards;

    private RewardShowcase Showcase => field ??= UIOpenBoxPopUpPanelComponents.Bind(this).Showcase;

    public void Hide() => Active = false;

    public void Display(params IEnumerable<DropResultItem> items) => Play([.. items.Select(CardOf)]);

    /// <summary>Toys are no drops, so they come by id and quality.</summary>
    public void Display(IEnumerable<DropResultItem> items, IEnumerable<(int Id, int Quality)> toys) =>
        Play([.. items.Select(CardOf), .. toys.Select(toy => CardOf(toy.Id, ToyKind, count: 1, toy.Quality))]);

    public void DisplayAndRefresh_Currency(int currencyType, long count) =>
        Display(new DropResultItem(DropContentItemType.Currency, currencyType, count));

    public void DisplayAndRefresh_RolePiece(int roleId, int count) => Play([CardOf(roleId, RolePieceKind, count)]);

    public void DisplayAndRefresh_Mystic(int spiritId) => Display(new DropResultItem(DropContentItemType.ActivityMystic, spiritId, 1));

    public void DisplayAndRefresh_Toy(int toyId, int quality) => Play([CardOf(toyId, ToyKind, count: 1, quality)]);

    public void DisplayAndRefresh_PropOne(int id, int count) => Display(DropResultItem.OfID(id, count));

    /// <summary>Shows props and currencies by their counts.</summary>
    public void DisplayAndRefresh_Prop(IEnumerable<KeyValuePair<int, int>> counts) =>
        Display([.. counts.Select(entry => DropResultItem.OfID(entry.Key, entry.Value))]);

    /// <summary>Shows a mixed list; whatever is neither of the two named kinds is a currency or a prop, by its id.</summary>
    public void DisplayAndRefresh_Prop(IEnumerable<KeyValuePair<(int Id, int Kind), (int Count, int Quality)>> things) =>
        Play([.. things.Select(thing => CardOf(thing.Key.Id, thing.Key.Kind, thing.Value.Count, thing.Value.Quality))]);

    protected override void OnBuilt()
    {
        Showcase.Title.Key = "7日任务宝箱奖励标题";
        Showcase.Note.Active = false;
        Showcase.Clicked.Add(Hide);
    }

    // What it shows is past when its screen comes back.
    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        Active &= ActiveInTree;
    }

    private static Card CardOf(DropResultItem item) =>
        new(LookOf(item), point => UICommonTools.ClickDropItem(item, point));

    private static Card CardOf(int id, int kind, int count, int quality = 0) => kind switch
    {
        ToyKind => new Card(
            RewardLook.OfToy(id, quality) with { Count = count > 1 ? $"{count}" : "" },
            _ => UITipsHelper.DisplayTips(UITipsType.Toy, id, quality)),
        RolePieceKind => CardOf(new DropResultItem(DropContentItemType.RolePiece, id, count)),
        _ => CardOf(DropResultItem.OfID(id, count)),
    };

    // A single thing needs no number here, but an amount of money does.
    private static RewardLook LookOf(DropResultItem item)
    {
        var look = RewardLook.Of(item);
        return item.Type switch
        {
            DropContentItemType.Item => look with { Badge = RewardLook.OfCard(item).Badge, Count = item.Count > 1 ? look.Count : "" },
            DropContentItemType.RolePiece when item.Count < 2 => look with { Count = "" },
            _ => look,
        };
    }

    private void Play(List<Card> cards)
    {
        if (cards.Count == 0)
        {
            return;
        }

        Active = true;
        MoveToLast();
        Showcase.Play(cards.ConvertAll(card => card.Look), SecondsApart, (index, point) => cards[index].ShowTips(point));
    }

    private sealed record Card(RewardLook Look, Action<Vector2> ShowTips);
}
