namespace Game.Growth;

public static class RemainCard
{
    /// <summary>Shows a relic with its level, or as a dark shape while it is still buried.</summary>
    public static void Show(this ItemCard card, RemainMember remain)
    {
        card.Show(remain.Row.Look with { Count = remain.locked ? "" : UIHelper.FormatLevel(remain.level) });
        (card.OpensTips, card.IsLocked) = (false, remain.locked);
    }

    /// <summary>Shows the relic of a place, or the cell's own picture while the place is empty.</summary>
    public static void Show(this ItemCard card, RemainCell cell)
    {
        if (cell.remain != null)
        {
            card.Show(cell.remain);
            return;
        }

        card.Show(new RewardLook(cell.name, cell.icon, Quality: 1));
        (card.OpensTips, card.IsLocked) = (false, cell.locked);
    }
}
