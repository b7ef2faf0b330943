namespace Game.UI;

/// <summary>How a view comes and goes.</summary>
public enum ViewMotion
{
    None,
    Pop,
    Slide,
    Fade,
}
