/*
 * Draws a study as a gear from a TreeNode and animates it. The overload that takes a book draws
 * the node first and then adjusts the work mark and the dot, which depend on where the gear
 * stands.
 */
namespace Game.Growth;

/// <summary>The gear of one study: grey while locked, blue while it can rise, golden when complete.</summary>
public sealed class UIResearchItem : Button
{
    private const float ToothDegrees = 36;

    public int TableID { get; private set; }

    private UIResearchItemComponents Parts => field ??= UIResearchItemComponents.Bind(this);

    public void Show(StudyBook book, int tableID, bool isInTree)
    {
        Show(book.NodeOf(tableID));
        Parts.Work.Active = isInTree && book.RunningID == tableID;
        // Narrows the value that Show(node) has just set, so it must follow that call: an
        // affordable study keeps its dot only in the tree and while it is not being researched.
        Parts.Dot.ActiveValue &= isInTree && !Parts.Work.Active;
    }

    public void Show(TreeNode node)
    {
        TableID = node.ID;
        var isMax = !node.IsLocked && node.IsComplete;
        Parts.Gear.Show(node.IsLocked ? "ui-node-lock" : isMax ? "ui-node-max" : "ui-node-open");
        Parts.Icon.Show(node.Icon);
        Parts.Icon.Color = node.IsLocked ? Theme.ColorOf("locked") : Color.White;
        Parts.Padlock.Active = node.IsLocked;
        // A negative maximum means no upper limit: level 3 reads "3" then, and "3/5" with a
        // maximum of 5.
        Parts.Level.Text = node.MaxLevel < 0 ? $"{node.Level}" : $"{node.Level}/{node.MaxLevel}";
        Parts.Level.Color = Theme.ColorOf(isMax ? "text-gold" : node.IsLocked ? "text-lilac" : "white");
        Parts.Dot.ActiveValue = node.IsAffordable;
    }

    public void SetSelected(bool isSelected) => Parts.Ring.Active = isSelected;

    public void ShowProgress(float share) => Parts.Progress.Fill = share;

    /// <summary>Turns the gear by one tooth.</summary>
    public void Turn(bool clockwise)
    {
        // Starts one tooth away and eases back to 0, so repeated turns never add up.
        Parts.Gear.LocalRotation = clockwise ? -ToothDegrees : ToothDegrees;
        Parts.Gear.TweenRotation(0, 0.5f).WithEase(Ease.OutBack).Unscaled();
    }
}
