/// <summary>The gear of one study: grey while locked, blue while it can rise, golden when complete.</summary>
public sealed class UIResearchItem : Button
{
    private const float ToothDegrees = 36;

    public int TableID { get; private set; }

    private UIResearchItemComponents Parts => field ??= UIResearchItemComponents.Bind(this);

    public void Show(StudyBook book, int tableID, bool isInTree)
    {
        TableID = tableID;
        var isLocked = book.IsItemLock(tableID);
        var isMax = !isLocked && book.IsMaxLevel(tableID);
        Parts.Gear.Show(isLocked ? "ui-node-lock" : isMax ? "ui-node-max" : "ui-node-open");
        Parts.Icon.Show(book.Tree.GetStudy(tableID).StudyIcon);
        Parts.Icon.Color = isLocked ? Theme.ColorOf("locked") : Color.White;
        Parts.Padlock.Active = isLocked;
        Parts.Level.Text = $"{book.GetLevel(tableID)}/{book.Tree.GetMaxLevel(tableID)}";
        Parts.Level.Color = Theme.ColorOf(isMax ? "text-gold" : isLocked ? "text-lilac" : "white");
        Parts.Work.Active = isInTree && book.RunningID == tableID;
        Parts.Dot.ActiveValue = isInTree && !Parts.Work.Active && book.IsAffordable(tableID);
    }

    public void SetSelected(bool isSelected) => Parts.Ring.Active = isSelected;

    public void ShowProgress(float share) => Parts.Progress.Fill = share;

    /// <summary>Turns the gear by one tooth.</summary>
    public void Turn(bool clockwise)
    {
        Parts.Gear.LocalRotation = clockwise ? -ToothDegrees : ToothDegrees;
        Parts.Gear.TweenRotation(0, 0.5f).WithEase(Ease.OutBack).Unscaled();
    }
}
