/*
 * Draws a PityRoulette and plays its spins; the rules, payment and saved counts belong to the
 * roulette. Show must come first, as it sets the roulette and the scope that the rest relies on. A
 * press goes through Turn, which has the roulette pay and grant at once, keeps the rewards in
 * _unseen and starts RunLight. The light is thus only a show of a result already settled. Reveal
 * presents the rewards when the light stops or the scope ends, whichever is first.
 */
namespace Game.Meta;

/// <summary>A pity roulette on screen: a ring of prizes round the jackpot, the rewards for spinning and the two turn buttons.</summary>
public sealed class PityRouletteBoard : Widget
{
    private const int ManySpins = 10;
    private const int Laps = 3;
    private const float RingRadius = 392;
    private const int Flickers = 4;
    private const float StepSeconds = 0.08f;
    private const float SlowerEachLap = 0.02f;
    private const float FlickerSeconds = 0.04f;

    private PityRoulette _roulette = null!;
    /// <summary>
    /// Sorted by showPos, in the same order as Parts.Slots; RunLight uses one index for both, so
    /// they must be filled together.
    /// </summary>
    private RouletteData[] _items = [];
    private Scope _scope = null!;
    /// <summary>
    /// Rewards already granted but not yet shown to the player; null when there are none.
    /// </summary>
    private DropResult? _unseen;

    /// <summary>The player wants to spin but lacks the currency.</summary>
    public Signal RanShort { get; } = new();

    public bool IsSpinning { get; private set; }

    private PityRouletteBoardComponents Parts => field ??= PityRouletteBoardComponents.Bind(this);

    /// <summary>A spin's animation ends with the scope; its rewards were granted before it, and are shown in any case.</summary>
    public void Show(PityRoulette roulette, Scope scope)
    {
        (_roulette, _scope, IsSpinning) = (roulette, scope, false);
        // Covers a board closed in mid-spin, when RunLight never gets to its own Reveal.
        scope.Defer(Reveal);
        Refresh();
        PutLightsOut();
    }

    public void Refresh()
    {
        _items = [.. _roulette.Items.OrderBy(item => item.showPos)];
        Parts.Slots.Show([.. _items.Index()], ShowSlot);
        ShowAwards();
        Parts.Spins.Text = $"{_roulette.Record.TurnTimes}";
        ShowJackpot();
        ShowButton(Parts.Once, Parts.OnceExtra, 1);
        ShowButton(Parts.Ten, Parts.TenExtra, ManySpins);
    }

    private static DropResultItem PrizeOf(int dropID) => DropSystem.GetInstance().GetPossibleDrop(dropID).Items.FirstOrDefault() ?? new();

    // A wished wing fills the middle; anything else keeps to its card.
    private static string BigPictureOf(DropResultItem prize) => prize.Type switch
    {
        DropContentItemType.CommonItem => Rows<CommonItemData>.Find(prize.ID)?.IconBig ?? "",
        DropContentItemType.WingAvatar => RewardLook.Of(prize).Icon,
        _ => "",
    };

    private void ShowButton(CostButton button, Label extra, int spins)
    {
        extra.Text = _roulette.ExtraOf(spins);
        button.Text = Localization.Format("转盘本地化08", spins);
        // A refresh during a spin must not wake the buttons, so their state follows IsSpinning.
        button.Interactable = !IsSpinning;
        button.Show(_roulette.Currency, _roulette.ConsumeOfTurn(spins));
        button.Clicked.Set(() => Turn(spins, extra.Position));
    }

    private void ShowSlot(PityRouletteBoardComponents.Slot slot, (int Index, RouletteData Item) place)
    {
        var item = place.Item;
        // Spreads the slots evenly round the circle. With 8 items, index 0 lies at (0, -392) and
        // index 2, a quarter turn on, at (392, 0).
        var (sin, cos) = float.SinCos(MathF.Tau * place.Index / _items.Length);
        slot.Root.LocalPosition = new Vector2(sin, -cos) * RingRadius;
        slot.Prize.Show(PrizeOf(_roulette.DropOf(item)));
        slot.Prize.IsClaimed = _roulette.IsExhausted(item);
        slot.Cap.Active = item.potNumber >= 1;
        // Shows the wins still left: a cap of 3 with 1 win gives 2. Items without a cap are held
        // at 0 here, and their label is hidden above.
        slot.CapText.Format(
            item.potNumber == 1 ? "转盘本地化05" : "转盘本地化06", Math.Max(0, item.potNumber - _roulette.GetRouletteItemData(item).DrawTimes));
        slot.PityTip.Active = item.reward_mark == RouletteData.WithPityTip;
        slot.PityTip.Clicked.Set(() => UIManager.GetInstance().Open<UITipsBubbleView>(
            new UITipsBubbleModel("", "", Localization.Format("转盘保底提示", item.floorsNumber + 1), slot.PityTip.Position)));
    }

    /// <summary>
    /// False sorts before true, so collected awards move to the end while the others keep their
    /// table order.
    /// </summary>
    private void ShowAwards() => Parts.Awards.Show([.. _roulette.ProgressAwards.OrderBy(_roulette.IsCollected)], ShowAward);

    private void ShowAward(PityRouletteBoardComponents.Award cell, SpinTimeReward award)
    {
        cell.Root.Name = $"Award{award.ID}";
        cell.Gift.Show(PrizeOf(_roulette.DropOf(award)));
        cell.Gift.IsClaimed = _roulette.IsCollected(award);
        cell.Ready.ActiveValue = _roulette.CanCollect(award);
        // A click on a ready award collects it, so the tip is offered only when there is nothing
        // to collect.
        cell.Gift.OpensTips = !_roulette.CanCollect(award);
        // Past the goal the count is held at it: 37 spins towards 30 read 30/30, while 12 read
        // 12/30 with the 12 coloured.
        cell.Progress.Text = _roulette.Record.TurnTimes < award.times
            ? $"<color=#C01A1E>{_roulette.Record.TurnTimes}</color>/{award.times}"
            : $"{award.times}/{award.times}";
        cell.Gift.Clicked.Set(() =>
        {
            if (_roulette.Collect(award) is { } rewards)
            {
                UICommonTools.ShowRewards(rewards, ShowAwards);
            }
        });
    }

    private void ShowJackpot()
    {
        Parts.Centre.Active = _roulette.OnlyOne != null;
        if (_roulette.OnlyOne is not { } jackpot)
        {
            return;
        }

        var state = _roulette.GetRouletteItemData(jackpot);
        var prize = PrizeOf(_roulette.DropOf(jackpot));
        var picture = BigPictureOf(prize);
        Parts.Jackpot.Show(prize);
        // The card and the big picture exclude each other; an empty picture name selects the card.
        Parts.Jackpot.Active = picture == "";
        Parts.BigPicture.Active = picture != "";
        Parts.BigPicture.Clicked.Set(() => UICommonTools.ClickDropItem(prize, Parts.BigPicture.Position));
        Parts.Picture.Show(picture);
        // Counts from 1: after two jackpot wins, the third round is running.
        Parts.Round.Format("转盘轮次", state.UpTimes + 1);
        Parts.Promise.Format("转盘本地化03", jackpot.floorsNumber, Parts.Jackpot.Look.Name);
        Parts.Pity.Active = jackpot.potNumber < 0 || state.DrawTimes < jackpot.potNumber;
        Parts.Pity.Format("转盘本地化04", $"<color=#41FF59>{state.DrawTimesLeftOfTriggerFloors}</color>");
    }

    private void Turn(int spins, Vector2 from)
    {
        if (IsSpinning)
        {
            return;
        }

        // Null means that the player could not pay, and nothing was drawn or granted.
        if (_roulette.Turn(spins, from) is not var (won, rewards))
        {
            RanShort.Raise();
            return;
        }

        (IsSpinning, _unseen) = (true, rewards);
        PutLightsOut();
        Parts.Once.Interactable = Parts.Ten.Interactable = false;
        // The set folds repeated wins together, so a slot won twice in ten spins is lit as won
        // once.
        Routine.Start(RunLight([.. won]), _scope);
    }

    private void PutLightsOut()
    {
        foreach (var slot in Parts.Slots)
        {
            slot.Light.Alpha = 0;
        }
    }

    // The light runs round three times, slower each time. On the last lap it flickers over whatever was won, and stays there.
    private System.Collections.IEnumerator RunLight(HashSet<int> won)
    {
        // Ends early once each won slot has been lit. An id without a slot, such as
        // PityRoulette.Nothing, stays in the set, and the light then runs all three laps.
        for (var step = 0; step < Laps * _items.Length && won.Count > 0; step++)
        {
            // With 8 slots, step 17 is lap 2, index 1. Laps count from 0, so lap 2 is the last,
            // the only one that takes wins out of the set.
            var (lap, index) = Math.DivRem(step, _items.Length);
            var slot = Parts.Slots[index];
            var isWon = lap == Laps - 1 && won.Remove(_items[index].id);
            slot.Light.Alpha = 1;
            slot.Prize.Bump(isWon ? 1.4f : 1.1f);
            UIManager.GetInstance().PlayOneShot(isWon ? "gem" : "notch");
            // Plain steps last 0.08, 0.10 and 0.12 seconds on the three laps; a won slot waits
            // 0.08 before it flickers.
            yield return Wait.RealSeconds(StepSeconds + (isWon ? 0 : SlowerEachLap * lap));
            slot.Light.Alpha = 0;
            for (var flicker = 0; isWon && flicker < Flickers; flicker++)
            {
                // Alternates 0, 1, 0, 1. The number of flickers must stay even for the light to
                // end lit.
                slot.Light.Alpha = flicker % 2;
                yield return Wait.RealSeconds(FlickerSeconds);
            }
        }

        // Must precede Refresh, which reads it to enable the buttons again.
        IsSpinning = false;
        Refresh();
        Reveal();
    }

    private void Reveal()
    {
        if (_unseen is { } rewards)
        {
            // Cleared before showing, so that the scope's deferred call finds nothing left and the
            // rewards appear once.
            _unseen = null;
            UICommonTools.ShowRewards(rewards);
        }
    }
}
