/*
 * Mutes the older copies by their position in the list, so callers must append new agents at the
 * end.
 */
using Extend.Sound;

namespace Assist.Sound;

/// <summary>Keeps only the newest copies of one looping clip audible.</summary>
public static class SoundBlockLogic
{
    public const int MAX_COUNT = 6;

    public static void Apply(string clipName, List<SoundAgent> playingAgents, bool soundMute)
    {
        var copies = playingAgents.FindAll(agent => agent.name == clipName);
        for (var i = 0; i < copies.Count; i++)
        {
            // With 8 copies, i < 2 blocks the first two.
            copies[i].block = i < copies.Count - MAX_COUNT;
            copies[i].mute = copies[i].block || soundMute;
        }
    }
}
