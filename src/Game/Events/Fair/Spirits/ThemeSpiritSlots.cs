/*
 * Draws one stand for each slot in one of three states: locked with the text of its unlock stage,
 * filled with a spirit's figure and skill icon, or free. The id of the spirit in a filled stand
 * goes to the caller's handler.
 */
namespace Game.Events.Fair;

/// <summary>The four stands of the theme's spirits.</summary>
public sealed class ThemeSpiritSlots : Row
{
    private ThemeSpiritSlotsComponents Parts => field ??= ThemeSpiritSlotsComponents.Bind(this);

    /// <param name="onTapped">Takes the id of the spirit in a slot.</param>
    public void Show(ActivityHolyRuntime spirits, Action<int> onTapped) =>
        Parts.Slots.Show([.. Enumerable.Range(0, ActivityHolySystem.MysticPresencedSize)], (view, slot) =>
        {
            var stand = view.Stand;
            stand.Name = $"Slot{slot}";
            // A handler from an earlier Show must not stay on a stand that is now locked or free.
            stand.Clicked.Set(() => { });
            view.Skill.Active = false;
            // Slots count from 0: with 2 unlocked, slots 0 and 1 are open and slot 2 shows its
            // lock.
            if (slot >= spirits.UnlockedSlotCount)
            {
                stand.ShowLocked(spirits.DescribeUnlock(spirits.GetSlotUnlockStage(slot)));
            }
            else if (spirits.GetPresenced(slot) is { } spirit)
            {
                stand.ShowFigure(spirit.Config.MagicElfSpine);
                view.Skill.Active = true;
                view.SkillIcon.Show(spirit.Config.MagicElfSkillIcon01);
                stand.Clicked.Set(() => onTapped(spirit.ID));
            }
            else
            {
                stand.ShowFree(isNext: false);
            }
        });
}
