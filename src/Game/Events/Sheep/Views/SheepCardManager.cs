/*
 * Shows a heap and its tray and animates each change. A tap or a prop first changes
 * SheepLevelData, which answers with what moved; Play then runs a coroutine that carries cards
 * between _cards and _selects until the screen agrees with the rules again. blockOperation counts
 * these coroutines, and OnClick moves a card only while it is zero. Show must run first, as it
 * sets the level, the scope and the zoom that the other methods read.
 */
using System.Collections;
using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>The heap and the tray on screen. The rules move first; it plays their moves and takes no tap meanwhile.</summary>
public sealed class SheepCardManager : Widget
{
    private const float MoveSeconds = 0.2f;
    private const float SlotWidth = 146;
    private const float DealSeconds = 0.5f;
    private const float Closest = 1.5f;

    private static readonly Vector2 CardSize = new(138, 160);
    private static readonly Vector2 Blanket = new(980, 1100);

    /// <summary>
    /// The cards on the heap; each has its cardData, from which its block is read.
    /// </summary>
    private readonly List<SheepCard> _cards = [];
    /// <summary>
    /// The cards in the tray, where the index in the list is the slot.
    /// </summary>
    private readonly List<SheepCard> _selects = [];
    private SheepLevelData _levelData = null!;
    private Vector2 _heapCenter;
    private float _zoom = 1;
    private Scope _scope = null!;

    /// <summary>Raised when a tap has moved a card, before any of it is shown.</summary>
    public Signal Moved { get; } = new();

    /// <summary>Raised when the cards have come to rest.</summary>
    public Signal Rested { get; } = new();

    /// <summary>The motions under way; taps and props wait for their end.</summary>
    public int blockOperation { get; private set; }

    /// <summary>Whether the tray is dressed up for Christmas.</summary>
    public bool IsFestive
    {
        set => (Parts.Tray.Color, Parts.Tray.BottomColor) = value
            ? (Theme.ColorOf("relic-light"), Theme.ColorOf("relic"))
            : (Theme.ColorOf("tray"), Theme.ColorOf("tray-shade"));
    }

    private SheepCardManagerComponents Parts => field ??= SheepCardManagerComponents.Bind(this);

    private static ISheepMap Map => GameServer.GetInstance().sheepMap!;

    public void Show(SheepLevelData levelData, Scope scope)
    {
        (_levelData, _scope, blockOperation) = (levelData, scope, 0);
        // Comes before the dealing, because each card is built with the zoom found here.
        FitOnBlanket(levelData.Config);
        Parts.Slots.Count = SHEEP_MAX_SELECT_COUNT;
        // Deal takes cards by index, heap first and tray after: with 40 on the heap and 3 in the
        // tray, the tray gets 40 to 42.
        Parts.Cards.Count = levelData.GetAllCards().Count() + levelData.GetAllSelects().Count();
        _cards.Clear();
        _cards.AddRange(levelData.GetAllCards().Select((data, index) => Deal(index, data.Value, data)));
        _selects.Clear();
        _selects.AddRange(levelData.GetAllSelects().Select((kind, index) => Deal(_cards.Count + index, kind, null)));
        ArrangeHeap(DealSeconds);
        ArrangeTray();
        RefreshDark();
    }

    /// <summary>
    /// False, with nothing played, when there is no move to take back.
    /// </summary>
    public bool Revoke() => _levelData.Revoke() is { } card && Play(PutBack(card));

    public bool Hint() => _levelData.Hint() is [_, ..] moves && Play(Collect(moves));

    public bool Shuffle()
    {
        // A card's kind is fixed when it is built, so a shuffle shows as cards changing places:
        // ArrangeHeap reads each BlockIndex anew.
        _levelData.Shuffle();
        PlaySound("dice");
        ArrangeHeap(2 * MoveSeconds);
        return Play(Pause(2 * MoveSeconds));

        static IEnumerator Pause(float seconds)
        {
            yield return Wait.RealSeconds(seconds);
        }
    }

    /// <summary>A tap on a card, or beside them all.</summary>
    public void OnClick(SheepCard? card = null)
    {
        if (_levelData.IsOver())
        {
            return;
        }

        PlaySound("button");
        // A card in the tray has no cardData, and Select gives null for a tap it refuses; neither
        // starts a motion.
        if (blockOperation == 0 && card?.cardData is { } data && _levelData.Select(data.BlockIndex) is { } move)
        {
            Play(Collect([move]));
            Moved.Raise();
        }
    }

    private static void PlaySound(string name) => SoundManager.GetInstance().PlayOneshotSound(name);

    // A small heap is seen from closer, so that it does not look lost.
    private void FitOnBlanket(SheepLevelConfig heap)
    {
        var places = Enumerable.Range(0, heap.cards.Count).Select(block => Map.CellToWorldInterpolated(heap.GetBlockCoord(block)));
        // The box starts inside out, so that the first place sets both corners.
        var (min, max) = places.Aggregate((Min: new Vector2(float.MaxValue), Max: new Vector2(float.MinValue)),
            (box, place) => (Vector2.Min(box.Min, place), Vector2.Max(box.Max, place)));
        // A card's size is added because the places mark single points. Places spanning 662 by 720
        // need 800 by 880, so the room is 1.225 by 1.25 and the zoom 1.225. A heap too big for the
        // blanket stays at 1.
        var room = Blanket / (max - min + CardSize);
        (_heapCenter, _zoom) = ((min + max) / 2, Math.Clamp(Math.Min(room.X, room.Y), 1, Closest));
    }

    private SheepCard Deal(int index, int kind, RTSSheepCard? data)
    {
        var card = new SheepCard(Parts.Cards[index], kind, data, _zoom);
        Parts.Cards[index].Root.PointerDown.Set(_ => OnClick(card));
        return card;
    }

    private bool Play(IEnumerator motion)
    {
        // Counted before the routine starts, so that no second tap slips in between.
        blockOperation++;
        Routine.Start(Run(), _scope);
        return true;

        IEnumerator Run()
        {
            while (motion.MoveNext())
            {
                yield return motion.Current;
            }

            // Shades are set and the count lowered before Rested is raised, so that its listeners
            // find the board ready for another move.
            RefreshDark();
            blockOperation--;
            Rested.Raise();
        }
    }

    private IEnumerator Collect(List<SheepMove> moves)
    {
        foreach (var move in moves)
        {
            // Moves are played in their order, since each Slot is an index into the tray as the
            // earlier moves left it.
            var taken = _cards.Find(card => card.cardData!.BlockIndex == move.BlockIndex)!;
            _cards.Remove(taken);
            _selects.Insert(move.Slot, taken);
            taken.OnSelect();
            PlaySound("card-draw");
            ArrangeTray();
            RefreshDark();
            yield return Wait.RealSeconds(MoveSeconds);
        }

        // Only the last move is asked about a match, so a hint of several moves clears the tray
        // once, at its end.
        if (moves[^1].IsMatch)
        {
            // Slot is where the last card of the match went in. Were MatchSize 3, a card in slot 4
            // would give 4 - 3 + 1 = 2, clearing slots 2 to 4.
            var first = moves[^1].Slot - SheepLevelData.MatchSize + 1;
            Vanish(first);
            yield return Wait.RealSeconds(MoveSeconds);
            // Removed only after the shrinking, or the cards behind would close the gap too early.
            _selects.RemoveRange(first, SheepLevelData.MatchSize);
            ArrangeTray();
            yield return Wait.RealSeconds(MoveSeconds);
        }
    }

    private void Vanish(int firstSlot)
    {
        _selects.GetRange(firstSlot, SheepLevelData.MatchSize).ForEach(static card => card.Vanish(MoveSeconds));
        Parts.Match.LocalPosition = SlotPlace(firstSlot + 1);
        Parts.Match.Play();
        PlaySound("turntableget");
    }

    private IEnumerator PutBack(RTSSheepCard data)
    {
        // Cards of one kind look alike, so the last of that kind in the tray can stand for the one
        // taken back.
        var card = _selects.FindLast(card => card.tableId == data.Value)!;
        _selects.Remove(card);
        _cards.Add(card);
        // Gives the card its block again, which ArrangeHeap reads below.
        card.OnRevoke(data);
        PlaySound("boing");
        ArrangeHeap(MoveSeconds);
        ArrangeTray();
        yield return Wait.RealSeconds(MoveSeconds);
    }

    /// <summary>
    /// Slots are counted from the middle of the tray. With 7 of them, slot 3 lies on the middle and
    /// slot 0 lies 3 * 146 = 438 to its left.
    /// </summary>
    private Vector2 SlotPlace(int slot) =>
        Parts.Tray.LocalPosition + new Vector2((slot - (SHEEP_MAX_SELECT_COUNT / 2)) * SlotWidth, 0);

    private void ArrangeTray()
    {
        foreach (var (slot, card) in _selects.Index())
        {
            card.MoveTo(SlotPlace(slot), MoveSeconds);
        }

        foreach (var (slot, well) in Parts.Slots.Index())
        {
            // The empty slots change colour as a warning once no more than two are left.
            well.Root.Color = Theme.ColorOf(slot >= _selects.Count && _selects.Count >= SHEEP_MAX_SELECT_COUNT - 2 ? "relic" : "shadow");
        }
    }

    private void ArrangeHeap(float seconds)
    {
        // Each card is moved to the front in turn, so the last lies on top: lower floors go first,
        // and within a floor the higher y.
        foreach (var (card, block) in _cards.Select(card => (card, _levelData.Config.GetBlockCoord(card.cardData!.BlockIndex)))
            .OrderBy(entry => (entry.Item2.z, -entry.Item2.y)))
        {
            card.MoveToFront();
            card.MoveTo(_zoom * (Map.CellToWorldInterpolated(block) - _heapCenter), seconds);
        }
    }

    private void RefreshDark() => _cards.ForEach(card => card.SetDark(_levelData.IsDark(card.cardData!.BlockIndex)));
}
