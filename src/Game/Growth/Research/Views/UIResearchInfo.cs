/*
 * Presents a single study from the book it is given, with its gain at the current level and at the
 * one after, and starts that next level on demand. RefreshShow stores the study's id and redraws
 * the parts; a later click acts on that stored id, so RefreshShow has to run first. A successful
 * start only raises Started: the panel does not redraw itself and leaves that to its listener.
 */
namespace Game.Growth;

/// <summary>The window of the chosen study: what it gives now and next, and the button that starts its next level.</summary>
public sealed class UIResearchInfo : Image
{
    private int _studyID;

    public Signal Started { get; } = new();

    public StudyBook Book { get; set; } = ResearchBook.Instance;

    /// <summary>Leaves only the gear and the name of the study, to make room for something else.</summary>
    public bool IsNameOnly { set => Parts.Study.Active = !value; }

    private UIResearchInfoComponents Parts => field ??= UIResearchInfoComponents.Bind(this);

    public void RefreshShow(int id)
    {
        _studyID = id;
        var study = Book.Tree.GetStudy(id);
        var level = Book.GetLevel(id);
        var isLocked = Book.IsItemLock(id);
        var next = Book.GetNextLevel(id);
        Parts.Gear.Show(Book, id, isInTree: false);
        Parts.Title.Key = study.NameKey;
        Parts.Effect.Key = study.DescKey;
        Parts.Now.Text = "+" + study.Format(Book.GetValue(id, level));
        Parts.Next.Text = "+" + study.Format(Book.GetValue(id, level + 1));
        Parts.Rise.Active = Parts.Duration.Active = next != null;
        Parts.DurationText.Text = next == null ? "" : TimeHelper.GeneralTimeFormat_3Parts(UIResearchHelper.GetDuration(next));

        // An empty string means that the study may start. Unfinished parents come first, then the
        // top level, then research already running. A lack of currency is no refusal here: it only
        // colours the price, and the click answers it.
        var refusal = isLocked ? MissingStudies(id) : Refusal(next);
        Parts.Start.Interactable = refusal.Length == 0;
        Parts.StartText.Text = refusal.Length == 0 ? Localization.Format("研究系统界面文字key03") : refusal;
        Parts.Price.Active = refusal.Length == 0;
        UIHelper.SetCoinIcon(Parts.PriceIcon, Book.Currency);
        Parts.PriceText.Text = UIHelper.FormatCount(next?.StudyCost ?? 0);
        Parts.PriceText.Color = UIHelper.PriceColor(Book.IsAffordable(id));
    }

    protected override void OnBuilt() => Parts.Start.Clicked.Add(OnLvUpClick);

    private string Refusal(ResearchTableData? next) =>
        next == null ? Localization.Format("研究系统界面文字key02") : Book.RunningID != null ? Localization.Format("research_busy") : "";

    /// <summary>
    /// A parent drops out of the list only at its maximum level, so one at 3 of 5 is still named.
    /// </summary>
    private string MissingStudies(int id) => Localization.Format("研究系统界面文字key04", string.Join(
        ", ",
        Book.Tree.GetParentOfID(id)
            .Where(parent => !Book.IsMaxLevel(parent))
            .Select(parent => Localization.Format(Book.Tree.GetStudy(parent).NameKey))));

    private void OnLvUpClick()
    {
        if (Book.Start(_studyID))
        {
            Started.Raise();
        }
        else
        {
            // A failed start is shown as missing currency, because RefreshShow has already
            // disabled the button for the other refusals.
            UILackView.Show(Book.Currency);
        }
    }
}
