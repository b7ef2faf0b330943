namespace Game.Services;

/// <summary>A film to show, and whom to tell that it was watched to its end and that the viewer has left.</summary>
public sealed class UIToyTheatreModel(string film) : UIModel
{
    public string Film { get; } = film;

    public Action? Watched { get; init; }

    public Action? Left { get; init; }
}
