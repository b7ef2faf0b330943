/*
 * Fits the shared picker to one slot, whose index decides the current spirit, the candidates and
 * where the confirmed id is stored.
 */
namespace Game.Events.Holy;

/// <summary>Picks the spirit of one slot.</summary>
public sealed class UIHolySelectMysticView : MysticPickerView
{
    protected override string TitleKey => "holy_slot_title";

    protected override string HintKey => "holy_slot_hint";

    protected override int CurrentID => Holy.GetPresence(Slot);

    /// <summary>
    /// Missing or foreign arguments mean slot 0.
    /// </summary>
    private int Slot => (Args as UIHolySelectMysticModel)?.slotIndex ?? 0;

    protected override IReadOnlyList<MysticMember> GetCandidates() => Holy.GetPresentCandidates(Slot);

    protected override void Confirm(int mysticId)
    {
        Holy.SetPresence(Slot, mysticId);
        MSG_UI_REFRESH.Post(nameof(UIHolyView));
    }
}
