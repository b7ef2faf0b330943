/*
 * Gives the table cache a named way to the dialogue lines.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public StoryTableCache storyCacheData => Get<StoryTableCache>();
}
