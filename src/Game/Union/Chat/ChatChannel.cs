namespace Game.Union;

/// <summary>The tabs of the chat.</summary>
public enum ChatChannel
{
    World = 0,
    Private = 1,
    Union = 2,
}
