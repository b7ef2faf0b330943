namespace Game.Events.Stomp;

/// <summary>The shelter's lives, and the time to the next repair and the next free shot.</summary>
public sealed class MonsterStompUIWorldShelter : Widget
{
    private MonsterStompUIWorldShelterComponents Parts => field ??= MonsterStompUIWorldShelterComponents.Bind(this);

    public void SetHealth(int current, int max)
    {
        Parts.Lives.Value = max > 0 ? (float)current / max : 1;
        Parts.LivesText.Text = $"{current}/{max}";
    }

    /// <summary>Shows how much of each countdown is left; null hides it.</summary>
    public void SetCountdowns(float? repair, float? load)
    {
        (Parts.Repair.Active, Parts.Load.Active) = (repair != null, load != null);
        (Parts.Repair.Value, Parts.Load.Value) = (repair ?? 0, load ?? 0);
    }
}
