namespace Game.Battle;

/// <summary>Rocks a struck house like a stack of blocks, each floor later than the one below, and leaves a weak one crooked.</summary>
public sealed class BuildingSway(List<(Node Node, float Height)> floors, List<Visual> pictures) : Component
{
    private const float Seconds = 0.9f;
    private const float LagPerFloor = 0.035f;
    private const float RockDegrees = 3.4f;
    private const float RocksPerSecond = 3.6f;
    private const float Calming = 6;
    private const float HopHeight = 0.2f;
    private const float HopSeconds = 0.2f;
    private const float FlashSeconds = 0.08f;
    private const float BrightestFlash = 0.55f;
    private const float CrookedDegrees = 4.5f;
    private const float CrookedShift = 0.12f;
    private const float CrookedSeconds = 0.25f;

    private float _time = Seconds;
    private float _force;
    private float _flash;
    private float _wasCrooked;
    private float _crooked;

    /// <param name="force">1 for a full blow.</param>
    /// <param name="crooked">From 0, upright, to 1, about to fall.</param>
    public void Strike(float force, float crooked)
    {
        // Under a hail of small hits the house would only tremble at the start of its swing.
        if (_time >= HopSeconds || force > _force || crooked > _crooked)
        {
            (_wasCrooked, _crooked, _force, _time) = (Crookedness(), Math.Max(_crooked, crooked), force, 0);
            _flash = Comfort.LargeFlashes.TryBegin() ? BrightestFlash * Math.Min(1, force) : 0;
            Enabled = true;
        }
    }

    public void Reset()
    {
        (_time, _wasCrooked, _crooked) = (Seconds, 0, 0);
        Pose();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Pose();
        Enabled = _time < Seconds;
    }

    private float Crookedness() => float.Lerp(_wasCrooked, _crooked, Ease.OutBack.At(Math.Min(1, _time / CrookedSeconds)));

    private void Pose()
    {
        var below = Matrix3x2.Identity;
        float turned = 0;
        for (var row = 0; row < floors.Count; row++)
        {
            var time = Math.Max(0, _time - (row * LagPerFloor));
            var rock = _time >= Seconds ? 0 : _force * MathF.Exp(-Calming * time) * MathF.Sin(MathF.Tau * RocksPerSecond * time);
            var hop = row > 0 && time < HopSeconds ? _force * HopHeight * row * MathF.Sin(MathF.PI * time / HopSeconds) / 2 : 0;

            // The first floor gives way towards the blow and those above it lean away, which makes a zigzag.
            var crooked = Crookedness() * row switch { 0 => 0, 1 => -0.6f, 2 => 2, _ => 1.4f };
            var turn = -(RockDegrees * rock / (1 + row)) - (CrookedDegrees * crooked);
            var shift = new Vector2(CrookedShift * crooked, hop + (CrookedShift * Math.Abs(crooked)));
            below = Matrix3x2.CreateRotation(float.DegreesToRadians(turn), new Vector2(0, floors[row].Height))
                * Matrix3x2.CreateTranslation(shift) * below;
            turned += turn;
            (floors[row].Node.LocalPosition, floors[row].Node.LocalRotation) = (below.Translation, turned);
        }

        foreach (var picture in pictures)
        {
            picture.Flash = _time < FlashSeconds ? _flash : 0;
        }
    }
}
