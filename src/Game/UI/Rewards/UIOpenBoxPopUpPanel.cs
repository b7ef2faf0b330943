/// <summary>Shows claimed rewards inside a screen's own panel instead of the shared pop-up; a tap hides it again.</summary>
public sealed class UIOpenBoxPopUpPanel : Box
{
    private const float SecondsApart = 0.028f;

    /// <summary>
    /// Bound at first use and kept from then on.
    /// </summary>
    private RewardShowcase Showcase => field ??= UIOpenBoxPopUpPanelComponents.Bind(this).Showcase;

    public void Hide() => Active = false;

    public void Display(params IReadOnlyList<DropResultItem> items)
    {
        // Play has to come first, since the loop below reads the cards that it fills.
        Play([.. items.Select(item => WithBonus(RewardLook.Of(item), item))]);
        // Cards and items are matched by position, so items with a blank look are left out here.
        // This relies on the showcase making no card for them: of three items with a blank second,
        // the two cards belong to the first and the third.
        foreach (var (card, item) in Showcase.Cards.Zip(items.Where(item => !RewardLook.Of(item).IsBlank)))
        {
            card.Root.PassThrough = false;
            card.Root.Clicked.Set(() => UICommonTools.ClickDropItem(item, card.Root.Position));
        }
    }

    public void DisplayAndRefresh_Currency(int currencyType, long count) =>
        Display(new DropResultItem(DropContentItemType.Currency, currencyType, count));

    public void DisplayAndRefresh_RolePiece(int roleId, int count) =>
        Display(new DropResultItem(DropContentItemType.RolePiece, roleId, count));

    public void DisplayAndRefresh_Mystic(int spiritId) => Display(new DropResultItem(DropContentItemType.ActivityMystic, spiritId, 1));

    public void DisplayAndRefresh_PropOne(int id, int count) => Display(ItemOf(id, count));

    /// <summary>Shows props and currencies by their counts.</summary>
    public void DisplayAndRefresh_Prop(IEnumerable<KeyValuePair<int, int>> counts) =>
        Display([.. counts.Select(entry => ItemOf(entry.Key, entry.Value))]);

    /// <summary>
    /// A toy goes straight to Play with its own look, past Display and the bonus, and its card
    /// opens the toy's tip instead of the item's.
    /// </summary>
    public void DisplayAndRefresh_Toy(int toyId, int quality)
    {
        Play([RewardLook.OfToy(toyId, quality)]);
        foreach (var card in Showcase.Cards)
        {
            card.Root.PassThrough = false;
            card.Root.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.Toy, toyId, quality));
        }
    }

    protected override void OnBuilt()
    {
        Showcase.Title.Key = "7日任务宝箱奖励标题";
        Showcase.Note.Active = false;
        // Display gives the cards their own click handlers; a click on the showcase itself hides
        // the panel.
        Showcase.Clicked.Add(Hide);
    }

    /// <summary>
    /// Props and currencies come under the same kind of id, so the id alone decides the type.
    /// </summary>
    private static DropResultItem ItemOf(int id, int count) =>
        new(CurrencyHelper.IsCurrency(id) ? DropContentItemType.Currency : DropContentItemType.Item, id, count);

    private static RewardLook WithBonus(RewardLook look, DropResultItem item)
    {
        // Only items with a count above one can earn a bonus, and without a PropBonusShare
        // function the share is 0.
        var share = item is { Type: DropContentItemType.Item, Count: > 1 } ? RewardExtras.GetInstance().PropBonusShare?.Invoke() ?? 0 : 0;
        // The cast cuts off the fraction: a share of 0.25 on 10 items gives 2, and on 3 items
        // gives 0, which leaves the look unchanged.
        var bonus = (int)(share * item.Count);
        return bonus > 0 ? look with { Count = $"{look.Count}+<color=#00ff00>{bonus}</color>" } : look;
    }

    private void Play(List<RewardLook> looks)
    {
        Active = true;
        MoveToLast();
        Showcase.Play(looks, SecondsApart);
    }
}
