/*
 * Animates one die whose result is fixed beforehand: Roll computes face, turn and position from
 * the share of time gone, and all three end at rest on the given face.
 */
namespace Game.Modes.Manor;

/// <summary>A die that can be thrown: it bounces and tumbles, and comes to rest on a given face.</summary>
public sealed class ManorDie : Image
{
    public const int Faces = 6;
    private const float TumbleSeconds = 0.9f;
    private const float Drop = 260;
    private const int Flips = 9;

    public void ShowFace(int face)
    {
        Show($"manor-die-{face}");
        (LocalPosition, LocalRotation) = (Vector2.Zero, 0);
    }

    public Tween Roll(int face, float seconds = TumbleSeconds)
    {
        var (turns, side) = (Rng.Cosmetic.Next(2, 4), Rng.Cosmetic.Range(-220, 220));
        return Tween.Value(0, 1, seconds, share =>
        {
            var left = 1 - Ease.OutCubic.At(share);
            // Each flip left adds 5, which is one face back modulo 6. For face 3, nine flips left
            // show 6, one left shows 2 and none shows 3. ShowFace also resets position and
            // rotation, so it must come before the two lines below.
            ShowFace(((face - 1 + ((int)(left * Flips) * (Faces - 1))) % Faces) + 1);
            LocalRotation = left * turns * 360;
            LocalPosition = new Vector2(side * left, -Drop * (1 - Ease.OutBounce.At(share)));
        }).WithEase(Ease.Linear);
    }
}
