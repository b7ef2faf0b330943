namespace BehaviorTree;

/// <summary>The kinds of tree nodes; the numbers are stored in tree data.</summary>
public enum NODE_TYPE
{
    SELECT = 0,
    SEQUENCE = 1,
    RANDOM = 2,
    RANDOM_SEQUEUECE = 3,
    RANDOM_PRIORITY = 4,
    PARALLEL = 5,
    PARALLEL_SELECT = 6,
    PARALLEL_ALL = 7,
    IF_JUDEG_PARALLEL = 8,
    IF_JUDEG_SEQUENCE = 9,
    DECORATOR_INVERTER = 100,
    DECORATOR_REPEAT = 101,
    DECORATOR_RETURN_FAIL = 102,
    DECORATOR_RETURN_SUCCESS = 103,
    DECORATOR_UNTIL_FAIL = 104,
    DECORATOR_UNTIL_SUCCESS = 105,
    CONDITION = 200,
    ACTION = 300,
    SUB_TREE = 1000,
}
