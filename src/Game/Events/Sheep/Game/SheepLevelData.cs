using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>The rules of the tile-matching game, played directly on the saved state of one heap.</summary>
public sealed class SheepLevelData
{
    public const int MatchSize = 3;

    private const int NoKind = -1;

    private readonly RTSSheepLevel _rts;

    public SheepLevelData(SheepLevelConfig config, RTSSheepLevel rts)
    {
        (Config, _rts) = (config, rts);
        Note(rts.Cards);
    }

    public SheepLevelConfig Config { get; }

    public int levelId => Config.id;

    /// <summary>What lies on the blocks.</summary>
    public SheepMediator Mediator { get; } = new();

    public IEnumerable<RTSSheepCard> GetAllCards() => _rts.Cards;

    public IEnumerable<int> GetAllSelects() => _rts.Selects;

    public static bool IsWin(RTSSheepLevel level) => level.Cards.Count() == 0;

    public static bool IsLose(RTSSheepLevel level) => level.Selects.Count() >= SHEEP_MAX_SELECT_COUNT;

    public static bool IsOver(RTSSheepLevel level) => IsWin(level) || IsLose(level);

    /// <summary>Deals the cards of the level's file.</summary>
    public static void ResetRts(RTSSheepLevel level, SheepLevelConfig config)
    {
        level.Selects.Clear();
        level.History.Clear();
        level.Cards.Clear();
        foreach (var (index, kind) in config.cards.Index())
        {
            level.Cards.Add(new RTSSheepCard { BlockIndex = index, Value = kind });
        }
    }

    public bool IsWin() => IsWin(_rts);

    public bool IsLose() => IsLose(_rts);

    public bool IsOver() => IsOver(_rts);

    public bool CanRevoke() => _rts.History.Count() > 0;

    /// <summary>Whether another card lies on a block.</summary>
    public bool IsDark(int blockIndex)
    {
        foreach (var cover in Config.GetCovers(blockIndex))
        {
            if (Mediator.GetTreasure(cover) > 0)
            {
                return true;
            }
        }

        return false;
    }

    public void Restart()
    {
        ResetRts(_rts, Config);
        Note(_rts.Cards);
    }

    /// <summary>Forgets the level if it is over; else it can be resumed.</summary>
    public void Release()
    {
        if (IsOver())
        {
            SheepProxy.GetInstance().RemoveLevel(levelId);
        }
    }

    /// <summary>Null for a block that is empty or covered, and once the level is over.</summary>
    public SheepMove? Select(int blockIndex)
    {
        var card = IsOver() || IsDark(blockIndex) ? null : _rts.Cards.FirstOrDefault(card => card.BlockIndex == blockIndex);
        return card == null ? null : Take(card);
    }

    /// <summary>Puts the last card back on its block. A match cannot be taken back.</summary>
    public RTSSheepCard? Revoke()
    {
        if (IsOver() || _rts.History.LastOrDefault() is not { } last)
        {
            return null;
        }

        var card = new RTSSheepCard { BlockIndex = last.BlockIndex, Value = last.TableId };
        _rts.History.RemoveAt(_rts.History.Count() - 1);
        _rts.Selects.Remove(card.Value);
        _rts.Cards.Add(card);
        Note([card]);
        return card;
    }

    /// <summary>The kind of the leftmost pair in the tray, or -1.</summary>
    public int GetSame2SelectTableId() => _rts.Selects.Zip(_rts.Selects.Skip(1)).Where(pair => pair.First == pair.Second)
        .Select(pair => pair.First).FirstOrDefault(NoKind);

    /// <summary>Completes a match, with covered cards if need be; no moves when the tray has no room for one.</summary>
    public List<SheepMove> Hint()
    {
        if (IsOver())
        {
            return [];
        }

        var kind = GetSame2SelectTableId();
        kind = kind != NoKind ? kind : _rts.Selects.FirstOrDefault(Rng.Pick(Uncovered()).Value);
        var missing = MatchSize - _rts.Selects.Count(kind);
        var cards = Shuffled(_rts.Cards.Where(card => card.Value == kind)).OrderBy(card => IsDark(card.BlockIndex)).Take(missing).ToList();
        return cards.Count == missing && _rts.Selects.Count() + missing <= SHEEP_MAX_SELECT_COUNT ? cards.ConvertAll(Take) : [];
    }

    /// <summary>Deals the cards anew over the blocks they lie on, with three of one kind and two of another on top.</summary>
    public void Shuffle()
    {
        var cards = Shuffled(_rts.Cards);
        var favoured = cards.GroupBy(card => card.Value).Take(2).SelectMany((kind, index) => kind.Take(MatchSize - index)).ToList();
        var free = Shuffled(Uncovered()).Take(favoured.Count).Select(card => card.BlockIndex).ToList();
        int[] blocks = [.. free, .. Shuffled(cards).Select(card => card.BlockIndex).Except(free)];
        foreach (var (card, block) in favoured.Concat(cards.Except(favoured)).Zip(blocks))
        {
            card.BlockIndex = block;
        }

        Note(cards);
    }

    private static RTSSheepCard[] Shuffled(IEnumerable<RTSSheepCard> cards)
    {
        var mixed = cards.ToArray();
        Rng.Source.Shuffle(mixed);
        return mixed;
    }

    private RTSSheepCard[] Uncovered() => [.. _rts.Cards.Where(card => !IsDark(card.BlockIndex))];

    private void Note(IEnumerable<RTSSheepCard> cards)
    {
        foreach (var card in cards)
        {
            Mediator.SetTreasure(card.BlockIndex, card.Value);
        }
    }

    private SheepMove Take(RTSSheepCard card)
    {
        var (block, kind) = (card.BlockIndex, card.Value);
        var slot = _rts.Selects.LastIndexOf(kind) is >= 0 and var twin ? twin + 1 : _rts.Selects.Count();
        var isMatch = _rts.Selects.Count(kind) == MatchSize - 1;
        _rts.Cards.Remove(card);
        Mediator.SetTreasure(block, 0);
        if (isMatch)
        {
            _rts.Selects.RemoveAt(slot - 1);
            _rts.Selects.RemoveAt(slot - 2);
            _rts.History.Clear();
        }
        else
        {
            _rts.Selects.Insert(slot, kind);
            _rts.History.Add(new RTSSheepOperation { BlockIndex = block, TableId = kind });
        }

        return new SheepMove(block, slot, isMatch);
    }
}
