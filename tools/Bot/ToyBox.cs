namespace Bot;

/// <summary>How a player looks after the toys: every hero carries one, wound up, and of the others three alike make a better one.</summary>
public sealed class ToyBox(Fingers fingers)
{
    public const string Slot = "Toy", Bench = "Slots";

    private const int MostMerges = 12;
    private const int Alike = 3;
    private const string Box = $"{nameof(UIToyView)}/";

    /// <summary>Merges on the open bench whatever there are three of that nobody carries.</summary>
    public void MergeAll()
    {
        for (var turn = 0; turn < MostMerges; turn++)
        {
            var alike = ToysIn(nameof(UIToyMergeView)).Where(IsFree).GroupBy(toy => toy.Look.Quality)
                .FirstOrDefault(toys => toys.Count() >= Alike);
            foreach (var toy in alike?.Take(Alike).ToList() ?? [])
            {
                fingers.Use(toy);
                Use($"{nameof(UICommonToyTipsView)}/Select");
            }

            if (alike == null || !Use($"{nameof(UIToyMergeView)}/Merge"))
            {
                return;
            }
        }
    }

    /// <summary>Gives each hero of the open roster the best toy that nobody carries, while there are toys to give or keys.</summary>
    public void GiveToAll()
    {
        foreach (var hero in CanvasRoot.Main.GetAllBelow<UIRoleItemView>().FindAll(card => card.State.IsOwned))
        {
            if (hero.FindShown(Slot) is { } slot)
            {
                fingers.Use(slot);
            }

            if (!Wind())
            {
                return;
            }
        }
    }

    private static bool IsFree(ItemCard toy) => toy.Look.Badge.Length == 0;

    private List<ItemCard> ToysIn(string view) =>
        fingers.Find(view)?.GetAllBelow<ItemCard>().FindAll(card => card.GetAbove<ScrollView>() != null) ?? [];

    private bool Wind()
    {
        var toys = ToysIn(nameof(UIToyView));
        var carried = toys.Find(toy => toy.IsChosen)?.Look.Quality ?? 0;
        if (toys.FindAll(IsFree).MaxBy(toy => toy.Look.Quality) is { } best && best.Look.Quality > carried)
        {
            fingers.Use(best);
            Use(Box + "Equip");
        }

        Use(Box + "LvUpMax");
        var isWorthGoingOn = toys.Exists(IsFree) || fingers.Find(Box + "LvUpMax") is CostButton { IsAffordable: true };
        return Use(Box + "Close") && isWorthGoingOn;
    }

    private bool Use(string path)
    {
        if (fingers.Find(path) is not { } widget)
        {
            return false;
        }

        fingers.Use(widget);
        return true;
    }
}
