/*
 * Runs a dialog that picks one spirit or none, while derived views supply the texts, the
 * candidates, the current choice and the effect of confirming. Opening loads the current choice
 * into _selected, a tap changes only that field and redraws, and the confirm button hands its id
 * to Confirm and closes the view.
 */
namespace Game.Events.Holy;

/// <summary>Chooses one spirit or none; a tap on the chosen one lets it go. Nothing changes until the choice is confirmed.</summary>
public abstract class MysticPickerView : UIBaseView<UIMysticPickerComponents>
{
    private MysticMember? _selected;

    protected static HolyRuntime Holy => HolyRuntime.Current;

    protected abstract string TitleKey { get; }

    protected abstract string HintKey { get; }

    protected abstract int CurrentID { get; }

    protected abstract IReadOnlyList<MysticMember> GetCandidates();

    /// <param name="mysticId">0 when none is chosen.</param>
    protected abstract void Confirm(int mysticId);

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(() =>
    {
        // No selection is passed on as 0, so confirming can also clear an earlier choice.
        Confirm(_selected?.id ?? 0);
        CloseSelf();
    });

    /// <summary>
    /// Loaded anew at each opening, so a choice that was left unconfirmed does not carry over.
    /// </summary>
    protected override void OnOpenFunction() => _selected = Holy.GetMystic(CurrentID);

    protected override void RefreshLocalizationFunction()
    {
        var candidates = GetCandidates();
        Ui.Panel.TitleKey = TitleKey;
        Ui.Nobody.Active = candidates.Count == 0;
        Ui.Hint.Key = candidates.Count == 0 ? "holy_no_candidates" : HintKey;
        Ui.NoChoice.Active = _selected is null;
        Ui.Skill.Active = _selected != null;
        if (_selected != null)
        {
            Ui.Skill.ShowWithLevel(_selected.Config.skill1, _selected.skillLevel);
        }

        Ui.Spirits.Show(candidates, (card, mystic) =>
        {
            card.Root.Name = $"Candidate{mystic.id}";
            card.Root.Set(mystic);
            card.Root.IsSelected = mystic == _selected;
            card.Root.Clicked.Set(() => Choose(mystic));
        });
    }

    private void Choose(MysticMember mystic)
    {
        // The redraw moves the highlight and swaps the skill for the no-choice notice or back.
        _selected = mystic == _selected ? null : mystic;
        RefreshLocalizationFunction();
    }
}
