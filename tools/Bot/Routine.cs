using Game.Growth;

namespace Bot;

/// <summary>Does the <see cref="Chores"/> at the start of a visit and every few minutes, unless a guide leads the player.</summary>
public sealed class Routine(Fingers fingers)
{
    private const double SecondsBetween = 240;
    private const double ShortHold = 1;
    private const int MostBargains = 24;
    private const int MostPlaces = 6;
    private const string Plus = "ui-glyph-plus", Minus = "ui-glyph-minus";

    private double _next;

    public bool IsDue => Time.RealTime >= _next && !IsLed;

    private static bool IsLed => UIManager.GetInstance().InTutorial;

    public void Do()
    {
        foreach (var chore in Chores.All.TakeWhile(_ => fingers.GoHome()))
        {
            foreach (var name in chore.TakeWhile(_ => !IsLed))
            {
                Use(fingers.Find(name));
            }
        }

        fingers.GoHome();
        _next = Time.RealTime + SecondsBetween;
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
