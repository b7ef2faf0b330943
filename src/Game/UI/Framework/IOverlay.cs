namespace Game.UI;

/// <summary>A widget that covers the rest of its screen for a moment. The escape key hides it before it closes the screen.</summary>
public interface IOverlay
{
    void Hide();
}
