using System.Reflection;
using System.Reflection.Emit;
using Engine;

namespace Game.Tools;

/// <summary>
/// Finds every <c>Tables.Get&lt;T&gt;("name")</c> call with a constant name in the types' IL.
/// The call already pairs a file with its class, so tables need no separate registration.
/// </summary>
internal static class TableScanner
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    // An instruction is a one-byte opcode and a four-byte token, whose last byte identifies the metadata table.
    private const int InstructionSize = 5;
    private const byte StringToken = 0x70, GenericMethodToken = 0x2B;

    /// <returns>For each call, an action that loads the same table.</returns>
    public static IEnumerable<Action> FindLoaders(IEnumerable<Type> types) => types
        .SelectMany(static type => type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
        .SelectMany(FindLoaders);

    private static IEnumerable<Action> FindLoaders(MethodBase method)
    {
        byte[] il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int load = 0, call = InstructionSize; call + InstructionSize <= il.Length; load++, call++)
        {
            if (Matches(il, load, OpCodes.Ldstr, StringToken) && Matches(il, call, OpCodes.Call, GenericMethodToken) &&
                ResolveCallee(method, BitConverter.ToInt32(il, call + 1)) is MethodInfo { Name: nameof(Tables.Get), ContainsGenericParameters: false } callee &&
                callee.DeclaringType == typeof(Tables))
            {
                string name = method.Module.ResolveString(BitConverter.ToInt32(il, load + 1));
                var get = callee.CreateDelegate<Func<string, object>>();
                yield return () => get(name);
            }
        }
    }

    private static bool Matches(byte[] il, int offset, OpCode opCode, byte tokenKind) =>
        il[offset] == opCode.Value && il[offset + InstructionSize - 1] == tokenKind;

    private static MethodBase? ResolveCallee(MethodBase caller, int token) =>
        caller.Module.ResolveMethod(token, caller.DeclaringType!.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);
}
