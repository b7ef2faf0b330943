using Game.Growth;
using Game.Modes.Dungeons;
using Game.Modes.Mining;

namespace Bot;

/// <summary>Does the <see cref="Chores"/> at the start of a visit and every few minutes, unless a guide leads the player.</summary>
public sealed class Routine(Fingers fingers, Atlas atlas)
{
    private const double SecondsBetween = 300;
    private const double ShortHold = 1;
    private const int MostBargains = 24;
    private const int MostPlaces = 6;
    private const int MostErrands = 10;
    private const int MostStrikes = 60;
    private const int MostFights = 20;
    private const string Bar = "UITaskView/Bar", Box = "UIFloatageView/Box";
    private const string Plus = "ui-glyph-plus", Minus = "ui-glyph-minus";

    private double _next;

    public bool IsDue => Time.RealTime >= _next && !IsLed;

    private static bool IsLed => UIManager.GetInstance().InTutorial;

    public void Do()
    {
        DoErrands();

        var chores = atlas.Errand == SystemIds.Summon ? Chores.All : [.. Chores.All, .. Chores.Summons];
        foreach (var chore in chores.TakeWhile(_ => fingers.GoHome()))
        {
            Do(chore);
        }

        fingers.GoHome();
        _next = Time.RealTime + SecondsBetween;
    }

    /// <summary>Opens the box that floats by, which is gone in a moment; false when there is none.</summary>
    public bool Catch()
    {
        if (IsLed || fingers.Find(Box) is not { } box || fingers.Press(box, ShortHold) == null)
        {
            return false;
        }

        Use(fingers.Find(Chores.Watch));
        return fingers.GoHome();
    }

    private void Do(string[] chore)
    {
        foreach (var name in chore)
        {
            var most = name[0] == Chores.Each ? MostBargains : 1;
            for (var turn = 0; turn < most && !IsLed && fingers.Find(name.TrimStart(Chores.Each)) is { } widget; turn++)
            {
                Use(widget);
            }
        }
    }

    // What the main task asks for comes first: a tap on its bar collects what is done, or leads to where it can be done.
    private void DoErrands()
    {
        for (var turn = 0; turn < MostErrands && fingers.GoHome() && fingers.Await(Bar) is { } bar; turn++)
        {
            var task = TaskSystem.GetInstance().CurrentID_mainTask;
            fingers.Use(bar);
            if (fingers.FindHand() is { } hand)
            {
                fingers.Use(Cheaper(hand) ?? hand);
            }
            else if (!Fight() && task == TaskSystem.GetInstance().CurrentID_mainTask)
            {
                return;
            }
        }
    }

    // The hand points at the large summon, which a player may not be able to pay for.
    private static Widget? Cheaper(GuideHand hand) =>
        hand.GetAbove<UIShop_SummonItemView>() is { } machine && machine.FindShown("Large") is CostButton { IsAffordable: false }
            ? machine.FindShown("Small")
            : null;

    // The dungeon that the task asks for, at the level that comes next.
    private bool Fight()
    {
        var gate = atlas.Places.FirstOrDefault(place => place.IsOpen && place.System == atlas.Errand);
        if (gate == null || fingers.Find($"UIDungeonView/{gate.Name}/Enter") is not { } enter)
        {
            return false;
        }

        fingers.Use(enter);
        return fingers.Find("UIDungeonChooseView/Enter") is { } start && fingers.Press(start, ShortHold) != null && fingers.WatchFight();
    }

    private void Use(Widget? widget)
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
        for (var turn = 0; turn < MostBargains; turn++)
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
        foreach (var hero in roster.Cards.GetAllBelow<UIRoleItemView>().Where(card => card.State.IsOwned).Take(MostPlaces).ToList())
        {
            fingers.Use(hero);
            Use(fingers.Find(Chores.Feed));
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
