/*
 * Sets out what the run has learned on three shelves, for partners, relics and skills, next to the
 * hero in use and the power plate. Each refresh passes the fixed Branches to ShowBranch, which
 * reads that branch's talents from the run's SummonData and fills a set number of cells. Cells
 * without a talent show a padlock; the others open the tips of their branch when clicked.
 */
using static Game.Events.Fair.ActivityThemeSummonTableData;

namespace Game.Events.Fair;

/// <summary>The partners, relics and skills learned in this run, each at its highest level.</summary>
public sealed class UIActivityThemeNurturingView : UIBaseView<UIActivityThemeNurturingComponents>
{
    /// <summary>
    /// The cell counts for partners and skills are the same limits by which a draw opens slots, so
    /// a shelf has one cell for each slot.
    /// </summary>
    private static readonly Branch[] Branches =
    [
        new(AwardType.Partner, "fair_partners", GameConstants.PARTNER_COUNT, UITipsType.PartnerTips),
        new(AwardType.Remains, "fair_relics", SystemsManager_ActivityTheme.EquippableRemains, UITipsType.RemainsTips),
        new(AwardType.Skill, "fair_skills", SkillmentSystem.SlotSystemIDs.Length, UITipsType.SkillTips),
    ];

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction() => Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIInfoView>(
        new UIInfoModel { TitleKey = "天赋树标题", ContentKey = "天赋树内容1", BtnKey = "按钮 OK" }));

    protected override void OnOpenFunction() => OpenScope.EverySecond(Ui.PowerPlate.CountToPresent);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Tent.Show(ActivityThemeSystem.Current.Row.entranceBG);
        Ui.Hero.ShowRole(ActivityThemeProxy.CurrentStorageHelper.RoleData.CurrentRoleID);
        Ui.PowerPlate.ShowAtOnce();
        Ui.Shelves.Show(Branches, ShowBranch);
    }

    private static void ShowBranch(UIActivityThemeNurturingComponents.Shelf shelf, Branch branch)
    {
        var talents = ActivityThemeProxy.CurrentStorageHelper.SummonData.GetTalentIDWithMaxLv(branch.Type)!;
        // Sorted by ID, so a card's place does not tell when it was learned, and a new talent with
        // a lower ID moves the others along.
        var ids = talents.Keys().Order().ToList();
        shelf.Title.Key = branch.TitleKey;
        // Positions past the end of the list give 0: talents 3 and 8 on a shelf of four cells
        // become 3, 8, 0, 0. Talents beyond the number of cells are not shown.
        shelf.Cells.Show([.. Enumerable.Range(0, branch.Cells).Select(index => ids.ElementAtOrDefault(index))], (cell, id) =>
        {
            // An ID of 0 marks an empty cell, so this relies on real talent IDs being above 0.
            cell.Card.Active = id > 0;
            cell.Padlock.Active = id == 0;
            if (id > 0)
            {
                cell.Card.Name = $"Talent{id}";
                cell.Card.Show(LookOf(branch.Type, id, talents[id]));
                cell.Card.Clicked.Set(() => UITipsHelper.DisplayTips(branch.Tips, id));
            }
        });
    }

    private sealed record Branch(AwardType Type, string TitleKey, int Cells, UITipsType Tips);
}
