using Game.Modes.Dungeons;
using Game.Modes.Mining;

namespace Bot;

/// <summary>How a player uses what asks for more than a tap: a price list, cards to choose from, a raid, a mine.</summary>
public sealed class Knacks(Fingers fingers)
{
    private const double ShortHold = 1;
    private const int MostPurchases = 24;
    private const int MostPlaces = 6;
    private const int MostStrikes = 60;
    private const int MostFights = 20;
    private const string Till = "UITillView/", DiamondFace = "ui-btn-secondary";
    private const string Plus = "ui-glyph-plus", Minus = "ui-glyph-minus";

    private readonly ToyBox _toys = new(fingers);

    public void Use(Widget? widget)
    {
        switch (widget)
        {
            case UIMainGrowthPanel growth:
                BuyCheapest(growth);
                break;
            case RoleCardList heroes:
                ChooseStrongest(heroes);
                break;
            case RoleRosterPanel roster:
                FeedAll(roster);
                break;
            case GearSlot { Name: ToyBox.Slot }:
                _toys.GiveToAll();
                break;
            case Image { Name: ToyBox.Bench }:
                _toys.MergeAll();
                break;
            case UIShopSubContent shelf:
                Shop(shelf);
                break;
            case AssaultSteps:
                Storm();
                break;
            case MiningBoard mine:
                Dig(mine);
                break;
            case ScrollView cards:
                ChooseNewest(cards);
                break;
            case not null:
                fingers.Use(widget);
                break;
        }
    }

    private void BuyCheapest(UIMainGrowthPanel growth)
    {
        for (var turn = 0; turn < MostPurchases; turn++)
        {
            var open = growth.Rows.Where(row => !row.IsAtMax && row.FindShown("Lock") == null);
            var price = open.MinBy(row => row.GetUpgradeCost(scale: 1).Price)?.FindShown("Buy");
            if (price == null || fingers.Press(price, ShortHold) == null)
            {
                return;
            }
        }
    }

    // What the leader cannot eat is for the others.
    private void FeedAll(RoleRosterPanel roster)
    {
        foreach (var hero in roster.Cards.GetAllBelow<UIRoleItemView>().Where(card => card.State.IsOwned).ToList())
        {
            fingers.Use(hero);
            Use(fingers.Find(Chores.Feed));
            if (fingers.Find("UIRoleView/PromoteDot/Dot") is { } star)
            {
                fingers.Use(star);
                Use(fingers.Find("UIRolePromoteView/Promote"));
            }
        }
    }

    // What is free, and what the pocket money pays for, from the top. The player saves for the first package that is too dear.
    private void Shop(UIShopSubContent shelf)
    {
        foreach (var card in shelf.ShownCards.ToList())
        {
            if (card.FindShown("Buy") is not Button { Interactable: true, Sprite.Name: not DiamondFace } price)
            {
                continue;
            }

            fingers.Use(price);
            if (fingers.Find(Till + "Pay") is { } pay && fingers.Press(pay, ShortHold) == null)
            {
                Use(fingers.Find(Till + "Leave"));
                return;
            }
        }
    }

    // One fight after the other, each with cards to choose from, until the raid is won or lost.
    private void Storm()
    {
        var run = AssaultDungeonProxy.GetInstance();
        for (var fight = 0; fight < MostFights && fingers.Await($"{Chores.Raid}View/Step{run.CurrentStep}/Tag0") is { } card; fight++)
        {
            fingers.Use(card);
            Use(fingers.Find(Chores.Raid + "View/Enter"));
            fingers.WatchFight();
        }
    }

    // Down is where the ore is. When no pickaxe is left, the game says so and covers the mine.
    private void Dig(MiningBoard mine)
    {
        var map = MiningRoot.GetInstance().region.tilemaps;
        for (var strike = 0; strike < MostStrikes; strike++)
        {
            var soil = map.clickBound.Cells.Where(cell => map.bound.Contains(cell) && SoilHelper.IsSoilTileVisible(map, cell)).ToList();
            if (soil.Count == 0 || !fingers.Touch(mine, mine.PointOf(soil.MinBy(cell => cell.Y))))
            {
                return;
            }
        }
    }

    // The strongest heroes are the first. A tap does nothing once the team is full.
    private void ChooseStrongest(RoleCardList heroes) => heroes.GetAllBelow<UIRoleItemView>()
        .Where(card => card is { IsChosen: false, State.IsOwned: true }).Take(MostPlaces).ToList().ForEach(fingers.Use);

    // The newest cards are the last and the rarest. When all places are taken the list gives way to a question, and the oldest makes room.
    private void ChooseNewest(ScrollView cards)
    {
        for (var turn = 0; turn < MostPlaces; turn++)
        {
            var signs = cards.GetAllBelow<Image>().FindAll(image => image.Name == "ToggleGlyph");
            var newest = signs.FindLastIndex(sign => sign.Sprite?.Name == Plus);
            var oldest = signs.FindIndex(sign => sign.Sprite?.Name == Minus);
            if (newest < 0)
            {
                return;
            }

            fingers.Use(signs[newest]);
            if (cards.ActiveInTree)
            {
                continue;
            }

            fingers.Use((Widget)cards.Parent!);
            if (oldest > newest)
            {
                return;
            }

            fingers.Use(signs[oldest]);
            fingers.Use(signs[newest]);
        }
    }
}
