/*
 * Draws one toy's card, name, shared bonuses, quirks and skill into a column that the toy box and
 * the tips view both use. The owner calls Refresh after each change, as nothing here watches the
 * toy.
 */
namespace Game.Growth;

/// <summary>Everything about one toy.</summary>
public sealed class UIToyDetailView : Column
{
    /// <summary>
    /// ToyQuality yields three shared bonuses; the third still counts for the team but is not
    /// listed.
    /// </summary>
    private const int ListedSharedAttributes = 2;

    private UIToyDetailComponents Parts => field ??= UIToyDetailComponents.Bind(this);

    /// <summary>A share as a whole percentage, cut and not rounded.</summary>
    public static string FloatToString(float value) => $"{(int)Math.Round(value * 100d, 3)}%";

    /// <summary>A toy's name in the colour of its quality.</summary>
    public static string ColouredName(int toyId, int quality) => QualityOf(quality).Colour(RewardLook.OfToy(toyId, quality).Name);

    public void Refresh(RTSToyItemData toy)
    {
        Parts.Card.Show(ToySystem.LookOf(toy));
        Parts.ToyName.Text = ColouredName(toy.Id, toy.Quality);
        Parts.Quality.Show(toy.Quality);
        Parts.Carried.Active = toy.RoleId > 0;
        var shared = ToyTableDatas.GetToyQuality(toy.Quality)?.SharedAttributes(toy.Lv).Take(ListedSharedAttributes) ?? [];
        Parts.Shared.Show([.. shared], (line, bonus) => ShowBonus(line.Root, bonus.Mark, bonus.Value));
        Parts.Quirks.Show(
            [.. toy.AttributeIds.Zip(ToySystem.QualityLimit)], (line, quirk) => ShowQuirk(line, toy, quirk.First, quirk.Second));
        var template = ToyTableDatas.GetToyTemplate(toy.Id);
        var lead = template?.Lead ?? 0;
        // The condition is left empty when the toy's carrier is its own lead; otherwise it names
        // the hero who can use the skill.
        Parts.Skill.Show(
            template?.SkillId ?? 0,
            toy.Quality,
            condition: toy.RoleId == lead ? "" : Localization.Format("toy_only_for", RoleTexts.Name(lead)),
            icon: TableDatas.GetLeadSmallIconName(lead));
    }

    public void Celebrate() => Parts.Card.Bump();

    private static void ShowQuirk(UIToyDetailComponents.Quirk line, RTSToyItemData toy, int id, int qualityNeeded)
    {
        var quirk = ToyTableDatas.GetToyAttribute(id);
        line.Works.Active = quirk != null && toy.Quality >= qualityNeeded;
        line.Sleeps.Active = !line.Works.Active;
        if (quirk != null)
        {
            // A quirk gives the same value to all its marks, so the first one stands for them.
            ShowBonus(line.Works, quirk.Marks[0], quirk.ValueAt(toy.Lv));
        }

        line.Condition.Format("玩具系统界面文字key21", QualityOf(qualityNeeded).ColoredName);
    }

    /// <summary>
    /// FloatToString rounds to three decimals before cutting, which absorbs float noise: 0.29
    /// arrives as 28.9999992 and still shows 29%, while 0.129 shows 12%.
    /// </summary>
    private static void ShowBonus(AttributeLine line, AttributeParametersMark mark, float value) => line.Show(
        AttributeMsgTableData.GetIconName(mark.affectedAttributeID),
        AttributeMsgTableData.GetName(mark.affectedAttributeID),
        FloatToString(value));

    private static PropQualityTableData QualityOf(int quality) => PropTableDatas.GetInstance().GetQualityTableData(quality)!;
}
