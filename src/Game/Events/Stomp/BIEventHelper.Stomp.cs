/*
 * Reports a spin with its reward and spin count for the current monster stomp event.
 */
using Game.Events.Stomp;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SentMonsterStompTeadSpinEvent(int rewardID, int rouletteTimes) =>
        SendTreadSpin(MonsterStompEvent.Current, rewardID, rouletteTimes);
}
