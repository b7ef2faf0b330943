namespace Game.Events.Stomp;

/// <summary>A label for a number that is set every frame; it makes a new text, and bumps, only when the number changes.</summary>
public sealed class CountLabel : Label
{
    public long Value
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Text = $"{value}";
                this.Bump(1.3f);
            }
        }
    } = -1;
}
