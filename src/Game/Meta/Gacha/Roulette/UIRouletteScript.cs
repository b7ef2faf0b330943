/*
 * Lays the slots out in a ring, turns the wheel to a drawn slot and bends the pointer as the pegs
 * go by. The tween of StartRorate writes the finished share of the spin to _spun, and Tick reads
 * it to tell a held, a flicked and a released pointer apart.
 */
namespace Game.Meta;

/// <summary>The wheel with its eight slots, and the flap that its pegs flick.</summary>
public sealed class UIRouletteScript : Widget
{
    public const float Duration = 3;

    private const float Sector = 45;
    private const float EdgeMargin = 10;
    private const float RestAngle = 22.25f;
    private const float WholeTurns = 1080;
    private const float SlotRadius = 222;
    private const float FullFlick = -44;
    private const float HeldShare = 0.6f;
    private const float PegReach = 5;
    private const float SlowSpring = 30;
    private const float FastSpring = 138;
    private const float Snap = 0.5f;

    /// <summary>
    /// Starts at 1, as after a spin, so that a wheel at rest does not hold the pointer.
    /// </summary>
    private float _spun = 1;

    private UIRouletteScriptComponents Parts => field ??= UIRouletteScriptComponents.Bind(this);

    public void ShowSlots(IReadOnlyList<RouletteTableData> rows) => Parts.Slots.Show(rows, (slot, row) =>
    {
        // Slot 1 sits at -22.5 degrees and slot 2 at -67.5; StartRorate turns the wheel the other
        // way by one sector for each index.
        var angle = (0.5f - row.index) * Sector;
        var (sin, cos) = float.SinCos(float.DegreesToRadians(angle));
        var look = RewardLook.Of(row.Reward);
        slot.Root.LocalPosition = new Vector2(sin, -cos) * SlotRadius;
        slot.Root.LocalRotation = angle;
        slot.Root.Clicked.Set(() => UICommonTools.ClickDropItem(row.Reward, slot.Root.Position));
        slot.Icon.Show(look.Icon);
        slot.Amount.Text = $"x{row.awardNum}";
        slot.Light.Active = false;
    });

    public void Light(int index, bool isOn) => Parts.Slots[index - 1].Light.Active = isOn;

    public Tween StartRorate(int targetIndex)
    {
        // Three whole turns come first: index 3 ends between 1180 and 1205, which leaves its slot
        // within 12.5 degrees of zero.
        var target = WholeTurns + (targetIndex - 1) * Sector + Rng.Cosmetic.Range(EdgeMargin, Sector - EdgeMargin);
        return Tween.Value(0, 1, Duration, share =>
        {
            _spun = share;
            Parts.Wheel.LocalRotation = float.Lerp(RestAngle, target, Ease.OutSine.At(share));
        }).Unscaled();
    }

    protected override void OnBuilt() => Parts.Wheel.LocalRotation = RestAngle;

    protected override void Tick(float seconds)
    {
        var pastPeg = (Parts.Wheel.LocalRotation + PegReach) % Sector;
        // After the held share, push grows from 0 to 1 over the 10 degrees around a peg: 42 gives
        // 0.2, 49 gives 0.9, and 50 lets go.
        var push = _spun < HeldShare ? 1 : pastPeg < 2 * PegReach ? pastPeg / (2 * PegReach) : 0;
        var sprung = Parts.Pointer.LocalRotation * MathF.Exp(-(_spun < 1 ? SlowSpring : FastSpring) * seconds);
        // Angles are negative, so Min takes the stronger bend of peg and spring.
        Parts.Pointer.LocalRotation = Math.Min(_spun < 1 ? FullFlick * push : 0, Math.Abs(sprung) < Snap ? 0 : sprung);
    }
}
