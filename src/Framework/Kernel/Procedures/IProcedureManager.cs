namespace Ferrox.Procedure;

/// <summary>The stages of the game's flow; once it has started, exactly one is current.</summary>
public interface IProcedureManager
{
    /// <summary>None before the start.</summary>
    ProcedureBase? CurrentProcedure { get; }

    /// <summary>Scaled seconds since the current procedure was entered.</summary>
    float CurrentProcedureTime { get; }

    void StartProcedure<T>() where T : ProcedureBase;

    void StartProcedure(Type procedureType);

    bool HasProcedure<T>() where T : ProcedureBase;

    bool HasProcedure(Type procedureType);

    ProcedureBase? GetProcedure<T>() where T : ProcedureBase;

    ProcedureBase? GetProcedure(Type procedureType);
}
