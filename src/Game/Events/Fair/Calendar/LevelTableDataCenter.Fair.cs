/*
 * Creates the theme level helper on first use and keeps it.
 */
using Game.Events.Fair;

namespace Game.Config;

public sealed partial class LevelTableDataCenter
{
    public ActivityThemeLevelHelper activityThemeLevelHelper => field ??= new ActivityThemeLevelHelper(this);
}
