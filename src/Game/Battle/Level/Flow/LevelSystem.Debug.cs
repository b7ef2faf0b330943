/*
 * Turns text commands from MSG_LEVEL_DEBUG into level actions, and only while DEBUG_GM is set.
 * OnRequiredDebugMSG reads the command number and its arguments; judging, pausing and jumping then
 * post messages, so their listeners do the work. SkipLevel instead acts directly, through
 * MoveMainLine and SwitchLevel.
 */
using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Battle;

// What the testers' console may do to the running level.
public sealed partial class LevelSystem
{
    private void OnRequiredDebugMSG(string command, string first, string second)
    {
        if (!DEBUG_GM || !int.TryParse(command, CultureInfo.InvariantCulture, out var number))
        {
            return;
        }

        // Text that is no number leaves the argument at 0, which for Pause means going on.
        _ = int.TryParse(first, CultureInfo.InvariantCulture, out var argument);
        switch ((LevelDebugCommand)number)
        {
            case LevelDebugCommand.SkipLevel:
                SkipLevel();
                break;
            case LevelDebugCommand.Judge:
                var hasReason = int.TryParse(second, CultureInfo.InvariantCulture, out var reason);
                MSG_LEVEL_JUDGE.Post(_levelData.CurrentEpisodeID, argument, hasReason ? reason : LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT);
                break;
            case LevelDebugCommand.Pause:
                MSG_EPISODE_PAUSE.Post(argument != 0);
                break;
            case LevelDebugCommand.GoTo:
                MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(argument);
                break;
        }
    }

    private void SkipLevel()
    {
        var level = LevelCatalogue.Find(_levelData.CurrentEpisodeID);
        var next = LevelCatalogue.Find(level?.nextLevelID ?? LevelTableData.None);
        if (level?.levelType == LEVEL_TYPE_MAIN && next != null)
        {
            MoveMainLine(level, next);
        }

        // Without a following level this passes None, which leads back to the main line.
        SwitchLevel(next?.levelID ?? LevelTableData.None, null);
    }
}
