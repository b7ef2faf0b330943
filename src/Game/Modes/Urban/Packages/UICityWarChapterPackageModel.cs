/*
 * Tells the stall which chapter to open on; 0 leaves the choice to the view.
 */
namespace Game.Modes.Urban;

public sealed class UICityWarChapterPackageModel(int defaultChapterID = 0) : UIModel
{
    public int DefaultChapterID { get; } = defaultChapterID;
}
