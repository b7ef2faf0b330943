using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>The rules of the tile-matching game, played directly on the saved state of one heap.</summary>
public sealed class SheepLevelData(SheepLevelConfig config, RTSSheepLevel rts)
{
    public const int MatchSize = 3;

    public SheepLevelConfig Config => config;

    public IEnumerable<RTSSheepCard> Cards => rts.Cards;

    public IEnumerable<int> Selects => rts.Selects;

    public bool IsWin => rts.Cards.Count() == 0;

    public bool IsLose => rts.Selects.Count() >= SHEEP_MAX_SELECT_COUNT;

    public bool IsOver => IsWin || IsLose;

    public bool IsDark(int blockIndex) => rts.Cards.Any(card => config.Blocks[card.BlockIndex].Covers(config.Blocks[blockIndex]));

    public void Restart()
    {
        rts.Selects.Clear();
        rts.History.Clear();
        rts.Cards.Clear();
        foreach (var (index, block) in config.Blocks.Index())
        {
            rts.Cards.Add(new RTSSheepCard { BlockIndex = index, Value = block.Kind });
        }
    }

    /// <summary>Null for a block that is empty or covered, and once the level is over.</summary>
    public SheepMove? Select(int blockIndex) =>
        !IsOver && !IsDark(blockIndex) && rts.Cards.FirstOrDefault(card => card.BlockIndex == blockIndex) is { } free ? Take(free) : null;

    /// <summary>Puts the last card back on its block. A match cannot be taken back.</summary>
    public RTSSheepCard? Revoke()
    {
        if (IsOver || rts.History.LastOrDefault() is not { } last)
        {
            return null;
        }

        var card = new RTSSheepCard { BlockIndex = last.BlockIndex, Value = last.TableId };
        rts.History.RemoveAt(rts.History.Count() - 1);
        rts.Selects.Remove(card.Value);
        rts.Cards.Add(card);
        return card;
    }

    /// <summary>Completes a match, with covered cards if need be; no moves when the tray has no room for one.</summary>
    public List<SheepMove> Hint()
    {
        if (IsOver)
        {
            return [];
        }

        var kind = rts.Selects.OrderByDescending(rts.Selects.Count).FirstOrDefault(Rng.Pick(Uncovered()).Value);
        var missing = MatchSize - rts.Selects.Count(kind);
        var cards = Shuffled(rts.Cards.Where(card => card.Value == kind)).OrderBy(card => IsDark(card.BlockIndex)).Take(missing).ToList();
        return cards.Count == missing && rts.Selects.Count() + missing <= SHEEP_MAX_SELECT_COUNT ? cards.ConvertAll(Take) : [];
    }

    /// <summary>Deals the cards anew over the blocks they lie on, with three of one kind and two of another on top.</summary>
    public void Shuffle()
    {
        var cards = Shuffled(rts.Cards);
        var favoured = cards.GroupBy(card => card.Value).Take(2).SelectMany((kind, index) => kind.Take(MatchSize - index)).ToList();
        var free = Shuffled(Uncovered()).Take(favoured.Count).Select(card => card.BlockIndex).ToList();
        int[] blocks = [.. free, .. Shuffled(cards).Select(card => card.BlockIndex).Except(free)];
        foreach (var (card, block) in favoured.Concat(cards.Except(favoured)).Zip(blocks))
        {
            card.BlockIndex = block;
        }
    }

    private static RTSSheepCard[] Shuffled(IEnumerable<RTSSheepCard> cards)
    {
        var mixed = cards.ToArray();
        Rng.Source.Shuffle(mixed);
        return mixed;
    }

    private RTSSheepCard[] Uncovered() => [.. rts.Cards.Where(card => !IsDark(card.BlockIndex))];

    private SheepMove Take(RTSSheepCard card)
    {
        var (block, kind) = (card.BlockIndex, card.Value);
        var slot = rts.Selects.LastIndexOf(kind) is >= 0 and var twin ? twin + 1 : rts.Selects.Count();
        var isMatch = rts.Selects.Count(kind) == MatchSize - 1;
        rts.Cards.Remove(card);
        if (isMatch)
        {
            rts.Selects.RemoveAt(slot - 1);
            rts.Selects.RemoveAt(slot - 2);
            rts.History.Clear();
        }
        else
        {
            rts.Selects.Insert(slot, kind);
            rts.History.Add(new RTSSheepOperation { BlockIndex = block, TableId = kind });
        }

        return new SheepMove(block, slot, isMatch);
    }
}
