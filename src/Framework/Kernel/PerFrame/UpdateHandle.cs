namespace Ferrox;

/// <summary>What <see cref="UpdateManager"/> calls; two are equal when they call the same method of the same object.</summary>
public delegate void UpdateHandle();
