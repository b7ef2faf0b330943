/*
 * Numbers the slots of the attribute formula, and the number decides how
 * AttributeCalculationFormula treats a value. Slots 10 to 103 are summed, each slot from 201 on
 * multiplies by 1 + its value, and 301 is added last. AttributeParametersMark casts table numbers
 * to this enum and rejects undefined ones, so renumbering a member changes what existing cells
 * mean.
 */
namespace Game.Battle;

public sealed partial class AttributeFormulaParameters
{
    /// <summary>The slots of the formula. Tables name them by number; every modifier is a multiplying layer of its own.</summary>
    public enum Type
    {
        /// <summary>
        /// Left out of VALID_TYPE_LIST, so a record ignores writes to it and reads it as zero.
        /// </summary>
        Invalid = 0,
        /// <summary>
        /// IsBase tests the range from here to BasicValue_C, so a base slot numbered outside it
        /// would not be summed.
        /// </summary>
        InitialValue = 10,
        BasicValue_A = 101, BasicValue_B, BasicValue_C,

        /// <summary>
        /// Members count up from 201 to 226, so inserting one shifts those after it. Values in one
        /// slot add up, separate slots multiply: 0.2 twice in A gives 1.4, in A and B 1.44.
        /// </summary>
        ModifiedValue_A = 201, ModifiedValue_B, ModifiedValue_C, ModifiedValue_D, ModifiedValue_E, ModifiedValue_F, ModifiedValue_G,
        ModifiedValue_H, ModifiedValue_I, ModifiedValue_J, ModifiedValue_K, ModifiedValue_L, ModifiedValue_M, ModifiedValue_N,
        ModifiedValue_O, ModifiedValue_P, ModifiedValue_Q, ModifiedValue_R, ModifiedValue_S, ModifiedValue_T, ModifiedValue_U,
        ModifiedValue_V, ModifiedValue_W, ModifiedValue_X, ModifiedValue_Y, ModifiedValue_AA,

        /// <summary>
        /// Lies amid the modifiers, so IsModifier excludes it by name. With base 150, modifiers 0.2
        /// and 0.5 and 10 here, the result is 150 x 1.2 x 1.5 + 10 = 280.
        /// </summary>
        FixedValue_A = 301,

        /// <summary>
        /// Order matters to CalculateShow, which takes the lowest filled modifier as it is: 0.2 in
        /// 201 and 0.5 in 401 show 0.2 x 1.5 = 0.3.
        /// </summary>
        ModifiedValue4_1 = 401, ModifiedValue4_2, ModifiedValue4_3, ModifiedValue4_4, ModifiedValue4_5, ModifiedValue4_6,
        ModifiedValue4_7, ModifiedValue4_8, ModifiedValue4_9, ModifiedValue4_10, ModifiedValue4_11, ModifiedValue4_12,
        ModifiedValue4_13, ModifiedValue4_14, ModifiedValue4_15, ModifiedValue4_16, ModifiedValue4_17, ModifiedValue4_18,
        ModifiedValue4_19, ModifiedValue4_20, ModifiedValue4_21, ModifiedValue4_22, ModifiedValue4_23, ModifiedValue4_24,
        ModifiedValue4_25, ModifiedValue4_26, ModifiedValue4_27, ModifiedValue4_28, ModifiedValue4_29, ModifiedValue4_30,
        ModifiedValue4_31, ModifiedValue4_32, ModifiedValue4_33, ModifiedValue4_34, ModifiedValue4_35, ModifiedValue4_36,
        ModifiedValue4_37, ModifiedValue4_38, ModifiedValue4_39, ModifiedValue4_40, ModifiedValue4_41, ModifiedValue4_42,
        ModifiedValue4_43, ModifiedValue4_44, ModifiedValue4_45, ModifiedValue4_46, ModifiedValue4_47, ModifiedValue4_48,
        ModifiedValue4_49, ModifiedValue4_50,

        ModifiedValue5_1 = 501, ModifiedValue5_2, ModifiedValue5_3, ModifiedValue5_4, ModifiedValue5_5, ModifiedValue5_6,
        ModifiedValue5_7, ModifiedValue5_8, ModifiedValue5_9, ModifiedValue5_10, ModifiedValue5_11, ModifiedValue5_12,
        ModifiedValue5_13, ModifiedValue5_14, ModifiedValue5_15, ModifiedValue5_16, ModifiedValue5_17, ModifiedValue5_18,
        ModifiedValue5_19, ModifiedValue5_20, ModifiedValue5_21, ModifiedValue5_22, ModifiedValue5_23, ModifiedValue5_24,
        ModifiedValue5_25, ModifiedValue5_26, ModifiedValue5_27, ModifiedValue5_28, ModifiedValue5_29, ModifiedValue5_30,
        ModifiedValue5_31, ModifiedValue5_32, ModifiedValue5_33, ModifiedValue5_34, ModifiedValue5_35, ModifiedValue5_36,
        ModifiedValue5_37, ModifiedValue5_38, ModifiedValue5_39, ModifiedValue5_40, ModifiedValue5_41, ModifiedValue5_42,
        ModifiedValue5_43, ModifiedValue5_44, ModifiedValue5_45, ModifiedValue5_46, ModifiedValue5_47, ModifiedValue5_48,
        ModifiedValue5_49, ModifiedValue5_50,

        /// <summary>
        /// Runs to 615; IsModifier has no upper bound, so higher numbers would count as modifiers
        /// too.
        /// </summary>
        ModifiedValue6_1 = 601, ModifiedValue6_2, ModifiedValue6_3, ModifiedValue6_4, ModifiedValue6_5, ModifiedValue6_6,
        ModifiedValue6_7, ModifiedValue6_8, ModifiedValue6_9, ModifiedValue6_10, ModifiedValue6_11, ModifiedValue6_12,
        ModifiedValue6_13, ModifiedValue6_14, ModifiedValue6_15,
    }
}
