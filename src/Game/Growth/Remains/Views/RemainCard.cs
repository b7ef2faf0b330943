namespace Game.Growth;

public static class RemainCard
{
    /// <summary>Shows a relic with its level, or as a dark shape while it is still buried.</summary>
    public static void Show(this ItemCard card, RemainMember remain)
    {
        card.Show(remain.Row.Look with { Count = remain.locked ? "" : RoleTexts.Level(remain.level) });
        (card.OpensTips, card.IsLocked) = (false, remain.locked);
    }
}
