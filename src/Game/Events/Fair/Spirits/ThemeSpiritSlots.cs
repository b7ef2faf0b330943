namespace Game.Events.Fair;

/// <summary>The four stands of the theme's spirits.</summary>
public sealed class ThemeSpiritSlots : Row
{
    private ThemeSpiritSlotsComponents Parts => field ??= ThemeSpiritSlotsComponents.Bind(this);

    public void Show(Action<HolyMagicelfItem> onTapped) =>
        Parts.Slots.Show([.. Enumerable.Range(0, ActivityHolySystem.MysticPresencedSize)], (view, slot) =>
        {
            var stand = view.Stand;
            stand.Name = $"Slot{slot}";
            stand.Clicked.Set(() => { });
            if (slot >= ActivityHolySystem.UnlockedSlotCount)
            {
                stand.ShowLocked(Localization.Format("秘灵系统文字key06", ActivityHolySystem.GetSlotUnlockStage(slot)));
            }
            else if (ActivityHolySystem.GetPresenced(slot) is { } spirit)
            {
                stand.ShowFigure(spirit.MagicElfSpine);
                stand.Clicked.Set(() => onTapped(spirit));
            }
            else
            {
                stand.ShowFree(isNext: false);
            }
        });
}
