namespace Game.Growth;

/// <summary>Everything about one toy.</summary>
public sealed class UIToyDetailView : Column
{
    private const int ListedSharedAttributes = 2;

    private UIToyDetailComponents Parts => field ??= UIToyDetailComponents.Bind(this);

    public void Refresh(RTSToyItemData toy)
    {
        Parts.Card.Show(ToySystem.LookOf(toy));
        Parts.ToyName.Text = Parts.Card.Look.Name;
        Parts.Quality.Show(toy.Quality);
        var shared = ToyTableDatas.GetToyQuality(toy.Quality)?.SharedAttributes(toy.Lv).Take(ListedSharedAttributes) ?? [];
        Parts.Shared.Show([.. shared], (line, bonus) => line.Root.Show(bonus.Mark.affectedAttributeID, bonus.Value));
        Parts.Quirks.Show(
            [.. toy.AttributeIds.Zip(ToySystem.QualityLimit)], (line, quirk) => ShowQuirk(line, toy, quirk.First, quirk.Second));
        var template = ToyTableDatas.GetToyTemplate(toy.Id);
        var lead = Localization.Format(TableDatas.GetData("lead", template?.Lead ?? 0, "LeadNamekey") ?? "");
        Parts.Skill.Show(
            template?.SkillId ?? 0, toy.Quality, toy.RoleId == template?.Lead ? "" : Localization.Format("toy_only_for", lead));
    }

    public void Celebrate() => Parts.Card.Bump();

    private static void ShowQuirk(UIToyDetailComponents.Quirk line, RTSToyItemData toy, int id, int qualityNeeded)
    {
        var quirk = ToyTableDatas.GetToyAttribute(id);
        line.Works.Active = quirk != null && toy.Quality >= qualityNeeded;
        line.Sleeps.Active = !line.Works.Active;
        line.Works.Show(quirk?.Marks[0].affectedAttributeID ?? 0, quirk?.ValueAt(toy.Lv) ?? 0);
        line.Condition.Format("玩具系统界面文字key21", Localization.Format(TableDatas.GetRow("quality", qualityNeeded).Text("QualityName")));
    }
}
