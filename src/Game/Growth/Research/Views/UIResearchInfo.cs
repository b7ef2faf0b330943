using static GameConstants;

/// <summary>The window of the chosen study: what it gives now and next, and the button that starts its next level.</summary>
public sealed class UIResearchInfo : Image
{
    private int _studyID;

    public Signal Started { get; } = new();

    private static ResearchProxy Store => ResearchProxy.GetInstance();

    private UIResearchInfoComponents Parts => field ??= UIResearchInfoComponents.Bind(this);

    public void RefreshShow(int id)
    {
        _studyID = id;
        var study = Rows<StudyRow>.Get(id);
        var level = Store.GetLevel(id);
        var isLocked = UIResearchHelper.IsItemLock(id);
        var next = UIResearchHelper.GetNextLevel(id);
        Parts.Gear.Show(id, isInTree: false);
        Parts.Title.Key = study.NameKey;
        Parts.Effect.Key = study.DescKey;
        Parts.Now.Text = "+" + study.Format(UIResearchHelper.GetValue(id, level));
        Parts.Next.Text = "+" + study.Format(UIResearchHelper.GetValue(id, level + 1));
        Parts.Rise.Active = Parts.Duration.Active = next != null;
        Parts.DurationText.Text = next == null ? "" : TimeHelper.FormatSpan(UIResearchHelper.GetDuration(next));

        var refusal = isLocked ? MissingStudies(id) : Refusal(next);
        Parts.Start.Interactable = refusal.Length == 0;
        Parts.StartText.Text = refusal.Length == 0 ? Localization.Format("研究系统界面文字key03") : refusal;
        Parts.Price.Active = refusal.Length == 0;
        Parts.PriceText.Text = UIHelper.FormatCount(next?.StudyCost ?? 0);
        Parts.PriceText.Color = UIHelper.PriceColor(UIResearchHelper.IsAffordable(id));
    }

    protected override void OnBuilt() => Parts.Start.Clicked.Add(OnLvUpClick);

    private static string Refusal(ResearchTableData? next) =>
        next == null ? Localization.Format("研究系统界面文字key02") : Store.IsResearching() ? Localization.Format("research_busy") : "";

    private static string MissingStudies(int id) => Localization.Format("研究系统界面文字key04", string.Join(
        ", ",
        StudyCacheData.Current.GetParentOfID(id)
            .Where(parent => !Store.IsMaxLevel(parent))
            .Select(parent => Localization.Format(Rows<StudyRow>.Get(parent).NameKey))));

    private void OnLvUpClick()
    {
        if (SystemsManager.GetInstance().Research.Start(_studyID))
        {
            Started.Raise();
        }
        else
        {
            UILackView.Show(CURRENCY_TYPE_ORE);
        }
    }
}
