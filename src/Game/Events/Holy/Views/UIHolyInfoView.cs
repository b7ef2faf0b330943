/*
 * Splits the sanctuary's bonuses into a total and its three sources: the tree, the spirits and the
 * pairs. The total is merged from the same three lists that are shown below it, so a new source
 * has to join both the merge and the sections.
 */
namespace Game.Events.Holy;

/// <summary>All that the sanctuary gives, and which part of it comes from where.</summary>
public sealed class UIHolyInfoView : UIBaseView<UIHolyInfoComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var holy = HolyRuntime.Current;
        // Spirits that are not composed contribute nothing.
        var ofSpirits = HolyBonus.MergeAttributes(holy.mystics.Where(mystic => mystic.composed).SelectMany(mystic => mystic.properties));
        var ofPairs = holy.synergy.GetTotalProperties();
        (string Key, HolyBonus[] Bonuses)[] sections =
        [
            ("holy_total", HolyBonus.MergeAttributes([.. ofSpirits, .. holy.properties, .. ofPairs])),
            ("holy_tab_tree", holy.properties),
            ("holy_tab_spirits", ofSpirits),
            ("holy_tab_pairs", ofPairs),
        ];
        Ui.Sections.Show(sections, static (section, entry) =>
        {
            section.Title.Key = entry.Key;
            section.Properties.SetData(entry.Bonuses);
            section.Nothing.Active = entry.Bonuses.Length == 0;
        });
    }
}
