using System.Collections;
using static Game.Config.GameConstants;
using Card = SheepCardManagerComponents.Card;

namespace Game.Events.Sheep;

/// <summary>The heap and the tray on screen. The rules move first; it plays their moves and takes no tap meanwhile.</summary>
public sealed class SheepCardManager : Widget
{
    private const float MoveSeconds = 0.2f;
    private const float SlotWidth = 142;
    private const float FloorRise = 9;
    private const float DealSeconds = 0.5f;

    private static readonly Vector2 Cell = new(138, -150);
    private static readonly Vector2 MiddleCell = new(3, 3);
    private static readonly Color Shade = new(0.66f, 0.64f, 0.76f, 1);

    private readonly List<(Card Card, RTSSheepCard Data)> _heap = [];
    private readonly List<(Card Card, int Kind)> _tray = [];
    private SheepLevelData _level = null!;
    private Scope _scope = null!;

    /// <summary>Raised with every move, as soon as the rules have made it.</summary>
    public Signal Moved { get; } = new();

    /// <summary>Raised when the cards have come to rest.</summary>
    public Signal Rested { get; } = new();

    public bool IsBusy { get; private set; }

    private SheepCardManagerComponents Parts => field ??= SheepCardManagerComponents.Bind(this);

    public void Show(SheepLevelData level, Scope scope)
    {
        (_level, _scope, IsBusy) = (level, scope, false);
        int[] kinds = [.. level.Cards.Select(card => card.Value), .. level.Selects];
        Parts.Slots.Show(new int[SHEEP_MAX_SELECT_COUNT], static (_, _) => { });
        Parts.Cards.Show(kinds, Dress);
        _heap.Clear();
        _heap.AddRange(Parts.Cards.Zip(level.Cards));
        _tray.Clear();
        _tray.AddRange(Parts.Cards.Skip(_heap.Count).Zip(level.Selects));
        ArrangeHeap(DealSeconds);
        ArrangeTray();
        RefreshDark();
    }

    /// <summary>False when the prop can do nothing now.</summary>
    public bool UseProp(int prop) => !IsBusy && !_level.IsOver && prop switch
    {
        CURRENCY_TYPE_SHEEP_REVOKE => _level.Revoke() is { } card && Play(PutBack(card)),
        CURRENCY_TYPE_SHEEP_HINT => _level.Hint() is [_, ..] moves && Play(Collect(moves)),
        CURRENCY_TYPE_SHEEP_SHUFFLE => Shuffle(),
        _ => false,
    };

    private static void PlaySound(string name) => SoundManager.GetInstance().PlayOneshotSound(name);

    private static void Glide(Card card, Vector2 to, float seconds) =>
        card.Root.TweenLocalPosition(to, seconds).WithEase(Ease.OutCubic).Unscaled();

    private void Dress(Card card, int kind)
    {
        card.Root.KillTweens();
        card.Root.SetScale(1);
        (card.Root.Active, card.Root.Name, card.Root.LocalPosition) = (true, "TrayCard", Vector2.Zero);
        card.Root.Color = card.Face.Color = Color.White;
        card.Face.Show(Rows<SheepCardKind>.Get(kind).Res);
        card.Root.PointerDown.Set(_ => Select(card));
    }

    private void Select(Card card)
    {
        if (!IsBusy && _heap.Find(entry => entry.Card == card).Data is { } data && _level.Select(data.BlockIndex) is { } move)
        {
            Play(Collect([move]));
        }
    }

    private bool Shuffle()
    {
        _level.Shuffle();
        PlaySound("dice");
        ArrangeHeap(2 * MoveSeconds);
        return Play(Pause(2 * MoveSeconds));

        static IEnumerator Pause(float seconds)
        {
            yield return Wait.RealSeconds(seconds);
        }
    }

    private bool Play(IEnumerator motion)
    {
        IsBusy = true;
        Moved.Raise();
        Routine.Start(Run(), _scope);
        return true;

        IEnumerator Run()
        {
            while (motion.MoveNext())
            {
                yield return motion.Current;
            }

            RefreshDark();
            IsBusy = false;
            Rested.Raise();
        }
    }

    private IEnumerator Collect(List<SheepMove> moves)
    {
        foreach (var move in moves)
        {
            var taken = _heap.Find(entry => entry.Data.BlockIndex == move.BlockIndex);
            _heap.Remove(taken);
            _tray.Insert(move.Slot, (taken.Card, taken.Data.Value));
            taken.Card.Root.Name = "TrayCard";
            taken.Card.Root.Color = taken.Card.Face.Color = Color.White;
            taken.Card.Root.MoveToLast();
            PlaySound("card-draw");
            ArrangeTray();
            RefreshDark();
            yield return Wait.RealSeconds(MoveSeconds);
        }

        if (moves[^1].IsMatch)
        {
            var first = moves[^1].Slot - SheepLevelData.MatchSize + 1;
            Vanish(first);
            yield return Wait.RealSeconds(MoveSeconds);
            _tray.RemoveRange(first, SheepLevelData.MatchSize);
            ArrangeTray();
        }
    }

    private void Vanish(int firstSlot)
    {
        foreach (var (card, _) in _tray.GetRange(firstSlot, SheepLevelData.MatchSize))
        {
            card.Root.TweenScale(0, MoveSeconds).WithEase(Ease.InCubic).Unscaled().OnComplete(() => card.Root.Active = false);
        }

        Parts.Match.LocalPosition = SlotPlace(firstSlot + 1);
        Parts.Match.Play();
        PlaySound("turntableget");
    }

    private IEnumerator PutBack(RTSSheepCard data)
    {
        var slot = _tray.FindLastIndex(entry => entry.Kind == data.Value);
        _heap.Add((_tray[slot].Card, data));
        _tray.RemoveAt(slot);
        PlaySound("boing");
        ArrangeHeap(MoveSeconds);
        ArrangeTray();
        yield return Wait.RealSeconds(MoveSeconds);
    }

    private Vector2 SlotPlace(int slot) =>
        Parts.Tray.LocalPosition + new Vector2((slot - (SHEEP_MAX_SELECT_COUNT / 2)) * SlotWidth, 0);

    private void ArrangeTray()
    {
        foreach (var (slot, entry) in _tray.Index())
        {
            Glide(entry.Card, SlotPlace(slot), MoveSeconds);
        }

        foreach (var (slot, well) in Parts.Slots.Index())
        {
            well.Root.Color = Theme.ColorOf(slot >= _tray.Count && _tray.Count >= SHEEP_MAX_SELECT_COUNT - 2 ? "relic" : "shadow");
        }
    }

    private void ArrangeHeap(float seconds)
    {
        var blocks = _level.Config.Blocks;
        foreach (var (card, data) in _heap.OrderBy(entry => (blocks[entry.Data.BlockIndex].Floor, -blocks[entry.Data.BlockIndex].Y)))
        {
            var block = blocks[data.BlockIndex];
            card.Root.Name = $"Card{data.BlockIndex}";
            card.Root.MoveToLast();
            Glide(card, ((block.Centre - MiddleCell) * Cell) - new Vector2(0, block.Floor * FloorRise), seconds);
        }
    }

    private void RefreshDark()
    {
        foreach (var (card, data) in _heap)
        {
            card.Root.Color = card.Face.Color = _level.IsDark(data.BlockIndex) ? Shade : Color.White;
        }
    }
}
