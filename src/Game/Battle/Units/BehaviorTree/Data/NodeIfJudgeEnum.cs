/*
 * Tells an if-judge node's judge, IF, from its selectable branches, ACTION.
 */
namespace BehaviorTree;

public enum NodeIfJudgeEnum
{
    IF = 0,
    ACTION = 1,
}
