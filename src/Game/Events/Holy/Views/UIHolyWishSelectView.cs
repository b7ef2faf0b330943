/*
 * Fits the shared picker to the summon's wish, with the runtime's whole list of spirits as
 * candidates, composed or not. The first choice comes from the arguments, not from the stored
 * wish.
 */
namespace Game.Events.Holy;

/// <summary>Picks the spirit whose pieces the summon favours.</summary>
public sealed class UIHolyWishSelectView : MysticPickerView
{
    protected override string TitleKey => "holy_wish";

    protected override string HintKey => "holy_wish_hint";

    protected override int CurrentID => (Args as UIHolyWishSelectModel)?.SelectedID ?? 0;

    protected override IReadOnlyList<MysticMember> GetCandidates() => Holy.mystics;

    protected override void Confirm(int mysticId)
    {
        Holy.draw.wishPieceId = mysticId;
        MSG_UI_REFRESH.Post(nameof(UIHolySummonView));
    }
}
