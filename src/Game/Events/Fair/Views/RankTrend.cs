namespace Game.Events.Fair;

/// <summary>An arrow that says whether a place has risen or fallen.</summary>
public sealed class RankTrend : Image
{
    private const float UpsideDown = 180;

    /// <param name="before">0 when there was no place yet.</param>
    public void Show(int before, int now)
    {
        Active = before > 0 && now != before;
        Color = Theme.ColorOf(now < before ? "fine-light" : "text-short");
        LocalRotation = now < before ? 0 : UpsideDown;
    }
}
