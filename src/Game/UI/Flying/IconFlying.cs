namespace Game.UI;

/// <summary>Flies copies of any sprite.</summary>
public sealed class IconFlying : FlyingBase
{
    // More would hide the screen without saying more.
    private const int MostIcons = 20;

    public void StartFly(Vector2 startPos, int count, string spriteName, bool flyingOnUI) =>
        Fly(spriteName, startPos, Math.Min(count, MostIcons), flyingOnUI, onLanded: null);
}
