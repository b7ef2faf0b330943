/*
 * Opens the inherited flight to any sprite name; a negative count becomes zero and launches
 * nothing.
 */
namespace Game.UI;

/// <summary>Flies copies of any sprite.</summary>
public sealed class IconFlying : FlyingBase
{
    public void StartFly(Vector2 startPos, int count, string spriteName, bool flyingOnUI) =>
        Fly(spriteName, startPos, Math.Max(0, count), flyingOnUI, onLanded: null);
}
