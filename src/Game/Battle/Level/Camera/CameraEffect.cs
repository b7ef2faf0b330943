/*
 * The node's alpha carries the effect: it is 0 from creation, SplashEffect raises it to 1 and a
 * linear tween brings it back.
 */
namespace Game.Battle;

/// <summary>The veil that covers the street when a level changes, and lifts again.</summary>
public sealed class CameraEffect : Visual
{
    public const string LayerName = "Splash";

    private static readonly Color Veil = Color.FromRgb(0x241544);

    private Tween? _fade;

    public bool IsUp => _fade is { IsPlaying: true };

    public void SplashEffect(float offTime)
    {
        // Zero or less changes nothing, not even a fade already running.
        if (offTime <= 0)
        {
            return;
        }

        // Otherwise the old fade would go on changing the same alpha.
        _fade?.Kill();
        Node.Alpha = 1;
        _fade = Node.TweenAlpha(0, offTime).WithEase(Ease.Linear);
    }

    public override void Draw(Painter painter) => painter.Fill(Rect.FromCenter(default, Screen.Size).Inflate(40), 0, Veil, Veil);

    protected override void OnCreate()
    {
        SortingLayer = LayerName;
        Node.Alpha = 0;
    }
}
